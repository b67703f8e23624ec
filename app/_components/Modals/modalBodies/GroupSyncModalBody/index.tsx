export default function GroupSyncModalBody() {
  return null
}
