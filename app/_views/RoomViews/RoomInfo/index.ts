export { RoomInfo, RoomSections } from './RoomInfo'
