export default function RoomToGroup() {
  return null
}
