/** The seconds of a position such as "1:02:05"; nothing for a text that is none. */
export function readTimestamp(text: string) {
  if (!/^\s*[\d:]+\s*$/.test(text)) return undefined
  // The label of the field has two colons between the parts.
  const asLabelled = text.match(/^\s*(\d+)::(\d+)::(\d+)\s*$/)
  const parts = asLabelled ? asLabelled.slice(1) : text.split(':')
  return parts.reduce((seconds, part) => 60 * seconds + Number(part), 0)
}
