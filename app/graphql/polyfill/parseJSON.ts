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
