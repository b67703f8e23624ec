/** An image of serialised HTML up to its address, and the address. */
const IMAGE = /(<img\b(?:[^>"]|"[^"]*")*?\ssrc=")([^"]*)/g

/** New addresses by the old ones, both as the HTML writes them. */
export type NewAddresses = Map<string, string>

function setApart(html: string) {
  const addresses: string[] = []
  const rest = html.replace(IMAGE, (_, start: string, address: string) => {
    addresses.push(address)
    return start
  })
  return { addresses, rest }
}

/** What images of a text are called in another one that says the same else; nothing where more differs. */
export function findNewAddresses(before: string, after: string): NewAddresses | undefined {
  const [old, fresh] = [setApart(before), setApart(after)]
  if (old.rest !== fresh.rest) return undefined
  const pairs = old.addresses.map((address, at) => [address, fresh.addresses[at]!] as const)
  return new Map(pairs.filter(([address, next]) => address !== next))
}

export const exchangeAddresses = (html: string, addresses: NewAddresses) =>
  html.replace(IMAGE, (_, start: string, address: string) => start + (addresses.get(address) ?? address))
