export { CustomEditor } from './CustomEditor'
