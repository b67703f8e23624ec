/**
 * Decodes a JSON value that may have travelled as text; anything else stays as it is. A text that happens to be JSON,
 * like "42" or "true", comes back decoded too.
 */
// biome-ignore lint/suspicious/noExplicitAny: the caller knows what the field holds
export function parseJSON(value: unknown): any {
  if (typeof value !== 'string' || !value) return value
  try {
    return JSON.parse(value)
  } catch {
    return value
  }
}

/**
 * Decodes the choices of a field, a list or one text. A text that reads as a number, as true, false or null is the only
 * choice, and stays as it is: members choose it, and posts keep it.
 */
export function parseChoices(value: unknown): unknown {
  const decoded = parseJSON(value)
  return typeof decoded === 'string' || (decoded && typeof decoded === 'object') ? decoded : value
}
