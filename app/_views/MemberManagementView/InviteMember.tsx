export function InviteMember() {
  return null
}
