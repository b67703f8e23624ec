export { useGroupsByRoomId } from './query/useGroupsByRoomId'
