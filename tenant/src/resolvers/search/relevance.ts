import { unescape as decode } from 'es-toolkit/string'

/** How well something fits a keyword: 0 where a word is missing, most where the keyword is its name. */
export function relevanceOf(keyword: string, name: string, text = '') {
  const wanted = keyword.trim().toLowerCase()
  const title = decode(name).toLowerCase()
  const hasAllWords = (text: string) => wanted.split(/\s+/).every((word) => text.includes(word))
  if (title === wanted) return 4
  if (title.includes(wanted)) return 3
  if (hasAllWords(title)) return 2
  return Number(hasAllWords(`${title} ${text.toLowerCase()}`))
}
