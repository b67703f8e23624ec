import { escapeRegExp } from 'es-toolkit/string'

/** A query parameter's value, wherever the address carries it, in its fragment too; null without it. */
export function getParameterByName(name: string, address = window.location.href): string | null {
  const found = new RegExp(`[?&]${escapeRegExp(name)}(=([^&#]*)|&|#|$)`).exec(address)
  return found && decodeURIComponent((found[2] ?? '').replaceAll('+', ' '))
}
