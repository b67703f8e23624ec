import { unescape as decode } from 'es-toolkit/string'

/** What a member reads of a text that is stored as HTML. */
const plain = (html: string) => decode(html.replace(/<[^>]*>/g, '')).toLowerCase()

/** How well something fits a keyword: 0 where a word is missing, most where the keyword is its name. */
export function relevanceOf(keyword: string, name: string, html = '') {
  const wanted = keyword.trim().toLowerCase()
  const words = wanted.split(/\s+/)
  const title = decode(name).toLowerCase()
  const isIn = (text: string) => words.every((word) => text.includes(word))
  if (title === wanted) return 4
  if (title.includes(wanted)) return 3
  if (isIn(title)) return 2
  return isIn(`${title} ${plain(html)}`) ? 1 : 0
}
