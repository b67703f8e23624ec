import { dropHeavyStyles } from './dropHeavyStyles'
import { ignoreFrameset } from './ignoreFrameset'

/** The text of an HTML text. In a document without a window no script runs and no picture is fetched. */
export const stripTags = (html: string) => {
  const spaced = dropHeavyStyles(html).replace(/<(?=br\b|\/(p|div|li|h\d)>)/gi, ' <') // else the words of two lines grow together
  return new DOMParser().parseFromString(ignoreFrameset(spaced), 'text/html').body.textContent.trim()
}
