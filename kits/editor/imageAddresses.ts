/** Comments and opening tags; an attribute may hold ">". */
const TAG = /<!--[\s\S]*?-->|<[a-z](?:[^>=]|=(?!\s*["'])|=\s*(?:"[^"]*"|'[^']*'))*>/gi

function readTag(tag: string) {
  const template = document.createElement('template') // there nothing loads
  template.innerHTML = tag
  return template.content.querySelector('img')
}

interface ImageTag {
  at: number
  tag: string
  address: string
}

/** A text passes several hands when it has changed; it is looked through once. */
const recent = new Map<string, ImageTag[]>()

function findImages(html: string) {
  const known = recent.get(html)
  if (known) return known
  const images: ImageTag[] = []
  for (const { 0: tag, index: at } of /<img/i.test(html) ? html.matchAll(TAG) : []) {
    const address = /^<img[\s/]/i.test(tag) && readTag(tag)?.getAttribute('src')
    if (address) images.push({ at, tag, address })
  }
  recent.set(html, images)
  if (recent.size > 8) recent.delete(recent.keys().next().value!)
  return images
}

function withAddress(tag: string, address: string) {
  const image = readTag(tag)!
  image.setAttribute('src', address)
  return image.outerHTML
}

/**
 * Gives images of a text other addresses, or takes them out where `change` says null. Everything else stays as it was
 * written, character by character.
 */
export function changeImages(html: string, change: (address: string) => string | null | undefined) {
  let changed = ''
  let end = 0
  for (const { at, tag, address } of findImages(html)) {
    const next = change(address)
    if (next === undefined || next === address) continue
    changed += html.slice(end, at) + (next === null ? '' : withAddress(tag, next))
    end = at + tag.length
  }
  return end ? changed + html.slice(end) : html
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
