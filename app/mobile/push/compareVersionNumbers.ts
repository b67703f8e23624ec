export const isPositiveInteger = (text: string) => /^\d+$/.test(text)

/** 1, -1 or 0 as the first version is newer, older or the same; NaN when one isn't made of numbers. */
export function compareVersionNumbers(a: string, b: string): number {
  const [first, second] = [a.split('.'), b.split('.')]
  if (![...first, ...second].every(isPositiveInteger)) return Number.NaN
  for (const [place, part] of first.entries()) {
    const other = second[place]
    if (other === undefined) return 1
    if (+part !== +other) return +part > +other ? 1 : -1
  }
  return second.length > first.length ? -1 : 0
}
