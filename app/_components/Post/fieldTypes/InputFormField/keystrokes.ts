import { ownValue } from 'kits/react-tools/ownValue'

export const DIGITS = '/[0-9]*/'

/** What can be typed, by the field's `validationRegex`. Other keys, such as patterns of a tenant's own, let everything through. */
export const currentRegexMap: Partial<Record<string, RegExp | null>> = {
  '`(.*)`s': null,
  '/(\\d*[.]?\\d{0,2}|^$)/': /^\s*-?(0|[1-9]\d*)(\.\d{0,2})?\s*$/,
  [DIGITS]: /^\d*$/,
}

/** Whether the field takes a change. A text that was stored before the pattern held can be changed freely. */
export function isTaken(next: string, before: string, validationRegex?: string | null) {
  const pattern = ownValue(currentRegexMap, validationRegex)
  return !next || !pattern || pattern.test(next) || (before !== '' && !pattern.test(before))
}
