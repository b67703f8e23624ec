export { NotificationKind } from '~/types/typesIndex'
