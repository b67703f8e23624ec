export { GET_ATTACHMENT } from './getAttachment'
export { GET_CHAPTERS } from './getChapters'
export { GET_SUBTITLES } from './getSubtitles'
