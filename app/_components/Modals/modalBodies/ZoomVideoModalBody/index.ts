export { ZoomVideoModalBody, ZoomVideoModalBody as default } from './ZoomVideoModalBody'
