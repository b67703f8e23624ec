export { SyncUserExclusionOptions } from './SyncUserExclusionOptions'
