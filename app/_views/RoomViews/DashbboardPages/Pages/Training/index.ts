export { Training as default } from './Training'
