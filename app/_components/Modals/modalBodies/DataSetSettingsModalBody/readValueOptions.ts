interface ValueOption {
  name: string
  value: string
}
const isRecord = (content: unknown): content is Record<string, unknown> => typeof content === 'object' && !!content
const toText = (content: unknown) => (isRecord(content) ? JSON.stringify(content) : String(content ?? ''))

/** The further pairs of a value. A list holds what this client stores, {`key`, `value`}, or {`name`, `value`} of others. */
export function readValueOptions(options: unknown): ValueOption[] {
  if (Array.isArray(options))
    return options.filter(isRecord).map(({ name, key, value }) => ({ name: toText(name || key), value: toText(value) }))
  if (isRecord(options)) return Object.entries(options).map(([name, value]) => ({ name, value: toText(value) }))
  return options ? [{ name: '', value: toText(options) }] : []
}
