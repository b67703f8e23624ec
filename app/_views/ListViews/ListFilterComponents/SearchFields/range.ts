const OPEN = '*'

/** Both ends of a range as the search holds it: "[5 TO *]". An open end is empty. */
export function readRange(value: unknown): [from: string, to: string] {
  const ends = String(value ?? '')
    .replace(/[[\]]/g, '')
    .split(/\bTO\b/)
  const [from = '', to = ''] = ends.map((end) => (end.trim() === OPEN ? '' : end.trim()))
  return [from, to]
}

export const writeRange = (...ends: [from: string, to: string]) =>
  `[${ends.map((end) => end.trim() || OPEN).join(' TO ')}]`
