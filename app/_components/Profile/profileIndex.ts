export { LazyUserSettings } from './LazyUserSettings'
export { UserSettings } from './UserSettings'
