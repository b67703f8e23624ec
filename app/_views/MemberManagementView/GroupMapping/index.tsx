export default function GroupMapping() {
  return null
}
