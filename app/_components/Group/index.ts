export { GroupItem, type GroupItemProps } from './GroupItem'
export { RoomOwnershipType } from './groupTables'
