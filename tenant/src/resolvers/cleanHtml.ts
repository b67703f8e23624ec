const scripts = /<script\b[^>]*>([\s\S]*?<\/script>)?/gi
const handlers = /\s(on\w+|srcdoc)\s*=\s*("[^"]*"|'[^']*'|[^\s>]+)/gi
const scriptAddresses = /(\s(?:href|src)\s*=\s*["']?)\s*javascript:[^"'\s>]*/gi

const clean = (html: string) =>
  html.replace(scripts, '').replace(/<[a-z][^>]*>/gi, (tag) => tag.replace(handlers, '').replace(scriptAddresses, '$1'))

/**
 * Takes out what could run, roughly; all other text stays as it is, to the character. Blocks of HTML code stay whole:
 * they run in a frame that can reach nothing.
 */
export const cleanHtml = (html: string) =>
  html
    .split(/(<htmlcode\b[\s\S]*?<\/htmlcode>)/i)
    .map((part, place) => (place % 2 ? part : clean(part)))
    .join('')
