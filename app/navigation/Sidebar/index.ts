export { Sidebar, Sidebar as default } from './Sidebar'
