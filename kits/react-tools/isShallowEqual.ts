import { isPlainObject } from 'es-toolkit/predicate'

/** The same value, or plain records or lists with the same entries. Errors, dates and the like hide what they hold. */
export function isShallowEqual(a: unknown, b: unknown) {
  if (Object.is(a, b)) return true
  if (Array.isArray(a) && Array.isArray(b))
    return a.length === b.length && a.every((each, at) => Object.is(each, b[at]))
  if (!isPlainObject(a) || !isPlainObject(b)) return false
  const keys = Object.keys(a)
  return keys.length === Object.keys(b).length && keys.every((key) => key in b && Object.is(a[key], b[key]))
}
