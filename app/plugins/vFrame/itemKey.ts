import { isPageKey } from 'kits/session-native/memberValues'

/** The key of a framed page's value in the local storage. The client's own keys are refused. */
export function itemKey({ namespaceId, name }: { namespaceId: string; name: string }) {
  const key = `${namespaceId}-${name}`
  if (!isPageKey(key)) throw new Error(`"${key}" is no key for framed pages`)
  return key
}
