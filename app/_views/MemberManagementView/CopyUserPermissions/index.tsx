export default function CopyUserPermissions() {
  return null
}
