import { parseWebAddress } from './parseWebAddress'

/** The first web address in a text that somebody has written. */
export async function findWebAddress(text: string) {
  try {
    const { LinkifyIt } = await import('linkify-it')
    const found = new LinkifyIt({ fuzzyLink: true, fuzzyEmail: false }).match(text) ?? []
    return found.map(({ url }) => url).find(parseWebAddress)
  } catch {
    return undefined
  }
}
