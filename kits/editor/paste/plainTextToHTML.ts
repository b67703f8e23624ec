import { escape as escapeHTML } from 'es-toolkit/string'

/** Plain text with its line breaks and blanks. */
export const plainTextToHTML = (text: string) =>
  escapeHTML(text.replaceAll('\t', '    '))
    .replace(/^ | (?= )| $/gm, '&nbsp;')
    .replace(/\r\n?|\n/g, '<br>')
