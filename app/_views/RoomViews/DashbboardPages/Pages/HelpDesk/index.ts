export { HelpDesk as default } from './HelpDesk'
