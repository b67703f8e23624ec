import { isPlainObject } from 'es-toolkit/predicate'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { readStore, writeStore } from 'kits/session-native/stores'
import { parseJSON } from './parseJSON'

/**
 * Keeps in the tab what the server doesn't have yet; a reload keeps it, too. It belongs to its member and tenant: another
 * tenant has members with the same ids.
 */
export function createUnsent<Value>(name: string) {
  const keyOf = (userId?: number) => `${name}_${getMainDomain()}_${userId}`
  const read = (userId?: number): Record<string, Value> => {
    const kept = parseJSON(readStore('sessionStorage', keyOf(userId)))
    return isPlainObject(kept) ? (kept as Record<string, Value>) : {}
  }
  return {
    read,
    /** Undefined: the server has it. */
    keep(userId: number | undefined, id: string | number, value: Value | undefined) {
      writeStore('sessionStorage', keyOf(userId), JSON.stringify({ ...read(userId), [id]: value }))
    },
  }
}
