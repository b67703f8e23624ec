export default function GroupRoomsModalBody() {
  return null
}
