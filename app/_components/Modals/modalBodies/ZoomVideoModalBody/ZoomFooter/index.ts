export { ZoomFooter } from './ZoomFooter'
