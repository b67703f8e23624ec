export { MiniAppManagement as default } from './MiniAppManagement'
