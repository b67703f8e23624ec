/** Comments and opening tags; an attribute may hold ">". */
const TAG = /<!--[\s\S]*?-->|<[a-z](?:[^>=]|=(?!\s*["'])|=\s*(?:"[^"]*"|'[^']*'))*>/gi

function readImage(tag: string) {
  const template = document.createElement('template') // there nothing loads
  template.innerHTML = tag
  return template.content.querySelector('img')
}

/**
 * Gives images of a text other addresses, or takes them out where `change` says null. Everything else stays as it was
 * written, character by character.
 */
export function changeImages(html: string, change: (address: string) => string | null | undefined) {
  if (!/<img/i.test(html)) return html
  return html.replace(TAG, (tag) => {
    const image = /^<img[\s/]/i.test(tag) ? readImage(tag) : null
    const address = image?.getAttribute('src')
    if (!image || !address) return tag
    const next = change(address)
    if (next === null) return ''
    if (next === undefined || next === address) return tag
    image.setAttribute('src', next)
    return image.outerHTML
  })
}

/** By the old ones. */
export type NewAddresses = Map<string, string>

/** An image that gets this address leaves the text. */
export const NO_IMAGE = 'blob:'

function setApart(html: string) {
  const addresses: string[] = []
  const rest = changeImages(html, (address) => {
    addresses.push(address)
    return '-'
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
  changeImages(html, (address) => {
    const next = addresses.get(address)
    return next === NO_IMAGE ? null : next
  })
