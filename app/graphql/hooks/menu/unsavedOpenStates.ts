import { isPlainObject } from 'es-toolkit/predicate'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { readStore, writeStore } from 'kits/session-native/stores'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

/** Another tenant has members with the same ids. */
const keyOf = (userId?: number) => `unsaved_open_states_${userId}_${getMainDomain()}`

/** Which categories a member has opened or closed without the server having it yet. A reload keeps them. */
export function readUnsavedOpenStates(userId?: number): Record<string, boolean> {
  const states = parseJSON(readStore('sessionStorage', keyOf(userId)))
  return isPlainObject(states) ? states : {}
}

/** `isOpen` undefined: the server has it. */
export function keepUnsavedOpenState(userId: number | undefined, id: string, isOpen: boolean | undefined) {
  const states = { ...readUnsavedOpenStates(userId), [id]: isOpen }
  writeStore('sessionStorage', keyOf(userId), JSON.stringify(states))
}
