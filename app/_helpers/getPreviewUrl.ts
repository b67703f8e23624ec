export { getPreviewUrl } from 'kits/session-native/getPreviewUrl'
