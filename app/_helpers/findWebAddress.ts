import { parseWebAddress } from './parseWebAddress'

/** The first web address in a text that somebody has written. */
export async function findWebAddress(text: string) {
  try {
    const { detector } = await import('kits/content/findAddresses')
    const found = detector.match(text) ?? []
    return found.map(({ url }) => url).find(parseWebAddress)
  } catch {
    return undefined
  }
}
