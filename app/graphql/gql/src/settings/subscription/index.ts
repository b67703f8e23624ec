export { APP_SETTINGS_CHANGED } from './appSettingsChanged'
