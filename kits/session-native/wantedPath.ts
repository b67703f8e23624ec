import { ownPath } from 'kits/router/ownPath'
import { getMainDomain } from './mainDomain'
import { readStore, removeFromStore, writeStore } from './stores'

const KEY = 'wanted-path'

/** Another tenant has other screens at the same paths. */
const atTenant = () => `${getMainDomain()} `

/** Keeps where a visitor wants to go before signing in, which may load the page anew; "/" stands for nowhere else. */
export function keepWantedPath(path: string) {
  if (path === '/') removeFromStore('sessionStorage', KEY)
  else writeStore('sessionStorage', KEY, atTenant() + path)
}

export function getWantedPath(): string | undefined {
  const kept = readStore('sessionStorage', KEY)
  return kept?.startsWith(atTenant()) ? ownPath(kept.slice(atTenant().length)) : undefined
}
