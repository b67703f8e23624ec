const OF_PAGES = ['background-color', 'color', 'font-style', 'font-weight', 'text-align', 'text-decoration-line']

/** What every text has where nobody chose otherwise. */
const DEFAULT = /^(400|auto|black|inherit|initial|none|normal|rgb\(0, 0, 0\)|start|transparent|unset|white|windowtext)$/

/** The usual colours of a page's text and background, unreadable where ours are the other way round. */
function isGrey(value: string) {
  const shades = value.startsWith('rgb')
    ? value
        .match(/[\d.]+/g)!
        .slice(0, 3)
        .map(Number)
    : []
  return shades.length > 0 && Math.max(...shades) - Math.min(...shades) < 32
}

/** Leaves of an element's inline styles what its author meant, not what the page around it looks like. */
export function keepStyles(element: HTMLElement, names?: string[]) {
  const { style } = element
  const kept = (names ?? OF_PAGES)
    .map((name) => [name, style.getPropertyValue(name)] as const)
    .filter(([, value]) => value && !DEFAULT.test(value) && (names || !isGrey(value)))
  element.removeAttribute('style')
  for (const [name, value] of kept) style.setProperty(name, value)
}
