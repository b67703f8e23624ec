export { RoomInfo } from './RoomInfo'
