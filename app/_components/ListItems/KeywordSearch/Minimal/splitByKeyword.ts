import { escapeRegExp } from 'es-toolkit/string'

/** The text in pieces: every second one is an occurrence of the keyword, in whatever case. */
export const splitByKeyword = (text: string, keyword: string) =>
  keyword ? text.split(new RegExp(`(${escapeRegExp(keyword)})`, 'giu')) : [text]
