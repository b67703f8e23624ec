export { UserSettings } from './UserSettings'
