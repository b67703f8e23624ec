import type { ReactNode } from 'react'
import { HashtagChip, LongTextBox, MentionChip } from './chips'
import { findAddresses } from './findAddresses'
import { writtenText } from './writtenText'

/** Whether a text may hold what is drawn otherwise. Most don't. */
export const mayNeedConversion = (text: string, findsAddresses: boolean) =>
  /[#@\n]/.test(text) || text.length > 1000 || (findsAddresses && /\.\S|\/\//.test(text))

/** Brackets, commas and the like around an address aren't shown. */
const isPunctuation = (text: string) => /^[\p{P}<>]*$/u.test(text)

type ConvertAddress = (address: { url: string; text: string }) => ReactNode

/** The parts of a text: with chips, lines and, where `convertAddress` draws them, links. */
export function convertText(node: Text, convertAddress?: ConvertAddress) {
  const parts: ReactNode[] = []
  const add = (part: ReactNode) => {
    // Neighbouring words are one text, which costs the page less.
    if (typeof part === 'string' && typeof parts.at(-1) === 'string') parts[parts.length - 1] += part
    else parts.push(part)
  }
  const text = writtenText(node)

  const addWord = (word: string) => {
    const addresses = convertAddress ? findAddresses(word) : []
    if (convertAddress && addresses.length) {
      let end = 0
      for (const { url, text, index, lastIndex } of addresses) {
        if (!isPunctuation(word.slice(end, index))) add(word.slice(end, index))
        add(convertAddress({ url, text }))
        end = lastIndex
      }
      if (!isPunctuation(word.slice(end))) add(word.slice(end))
      return
    }
    const trimmed = word.trim()
    if (trimmed.startsWith('#')) add(<HashtagChip tag={trimmed.slice(1)} />)
    // The editor stores white space around a mention, which belongs to it.
    else if (trimmed.startsWith('@')) add(<MentionChip text={word === text ? node.data : word} />)
    else if (word.length > 1000) add(<LongTextBox text={word} />)
    else add(word)
  }

  if (!text.trim() || !mayNeedConversion(text, !!convertAddress)) return [node.data]
  for (const [at, line] of text.split('\n').entries()) {
    if (at) add(<br />)
    // Browsers write some of the typed blanks as U+00A0.
    for (const word of line.split(/([ \u00A0])/)) addWord(word)
  }
  return parts
}
