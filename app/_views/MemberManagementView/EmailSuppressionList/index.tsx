export default function EmailSuppressionList() {
  return null
}
