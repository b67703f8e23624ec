export default function HomefeedDashboard() {
  return null
}
