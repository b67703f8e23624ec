export { SyncUserAttributes } from './SyncUserAttributes'
