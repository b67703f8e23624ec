export default function MemberDetails() {
  return null
}
