export default function GroupMembersModalBody() {
  return null
}
