import { parseContentAddress } from 'kits/content/links/contentAddress'

/** The address that somebody typed as people do, such as "example.com"; nothing for one that runs something. */
export function linkAddress(typed: string) {
  const text = typed.trim()
  const address = /^[^\s@:/]+@[^\s@:/]+\.[^\s@:/.]+$/.test(text)
    ? `mailto:${text}`
    : /^([a-z\d-]+\.)+[a-z]{2,}(:\d+)?([/?#]|$)/i.test(text)
      ? `https://${text}`
      : text
  return text && parseContentAddress(address) ? address : undefined
}
