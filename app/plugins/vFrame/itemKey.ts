import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'

const ownKeys: string[] = Object.values(LocalStorageKey)

/**
 * The key of a framed page's value in the local storage. The client's own keys are refused: its preferences, and the
 * addresses that a sign-in goes on at, which start with "tmp-". The session's keys have no hyphen.
 */
export function itemKey({ namespaceId, name }: { namespaceId: string; name: string }) {
  const key = `${namespaceId}-${name}`
  if (ownKeys.includes(key) || key.startsWith('tmp-')) throw new Error(`"${key}" is no key for framed pages`)
  return key
}
