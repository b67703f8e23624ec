/** What to replace of a text, and by what, to make it another one. */
export function differentPart(old: string, next: string) {
  let from = 0
  while (from < next.length && next[from] === old[from]) from++
  let alike = 0
  const most = Math.min(next.length, old.length) - from
  while (alike < most && next.at(-1 - alike) === old.at(-1 - alike)) alike++
  return { from, to: old.length - alike, insert: next.slice(from, next.length - alike) }
}
