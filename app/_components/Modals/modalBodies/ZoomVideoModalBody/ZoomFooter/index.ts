export { MICROPHONE_FAILURE } from './AudioButton'
export { ZoomFooter } from './ZoomFooter'
