export { useLazyAttachment } from './useLazyAttachment'
export { useSubtitles } from './useSubtitles'
export { useVideoProperties, type VideoProperties } from './useVideoProperties'
