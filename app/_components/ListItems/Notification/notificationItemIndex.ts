export { LinkBase } from './LinkBase'
export type { ListedNotification } from './ListedNotification'
export { NotificationItem, type NotificationItemProps } from './NotificationItem'
export { NotificationRows } from './NotificationRows'
