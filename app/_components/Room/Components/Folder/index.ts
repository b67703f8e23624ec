export { Folder } from './Folder'
