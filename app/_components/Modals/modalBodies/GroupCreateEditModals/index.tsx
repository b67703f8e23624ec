export default function CreateGroupModalBody() {
  return null
}
