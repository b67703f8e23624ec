export default function CloneGroupModalBody() {
  return null
}
