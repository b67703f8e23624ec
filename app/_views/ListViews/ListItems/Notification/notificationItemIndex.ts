export { LinkBase } from './LinkBase'
export { NotificationItem, type NotificationItemProps } from './NotificationItem'
export { NotificationRows } from './NotificationRows'
