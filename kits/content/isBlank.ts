import { stripTags } from './stripTags'

/** Whether an HTML text shows nothing. Some editors leave an empty line behind. */
export const isBlank = (html: string) => !stripTags(html) && !/<(img|iframe|video|audio)\b/i.test(html)
