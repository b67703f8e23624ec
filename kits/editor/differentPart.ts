/** What to replace of a text, and by what, to make it another one: of the places that would do, the leftmost. */
export function differentPart(old: string, next: string) {
  let alike = 0
  const most = Math.min(next.length, old.length)
  while (alike < most && next.at(-1 - alike) === old.at(-1 - alike)) alike++
  let from = 0
  while (from < most - alike && next[from] === old[from]) from++
  return { from, to: old.length - alike, insert: next.slice(from, next.length - alike) }
}
