/** The colour in another lightness. Browsers that can't work it out keep the colour. */
const adapt = (color: string, lightness: string) => `oklch(from ${color} ${lightness} c h)`

/**
 * Members choose their colours on a white page: black letters, or a yellow ground for letters that are dark by themselves.
 * On a dark page letters become light, and what lies behind them dark: white like the page itself, and others seen on it.
 */
export function adaptColors(tree: DocumentFragment) {
  const colored = tree.querySelectorAll<HTMLElement>(
    '[style*="color" i], [style*="background" i], [bgcolor], font[color]',
  )
  for (const element of colored) {
    const { style } = element
    const ink = style.color || (element.localName === 'font' && element.getAttribute('color'))
    const ground = style.backgroundColor || element.getAttribute('bgcolor')
    if (ink) style.color = adapt(ink, 'max(l, 0.95 - l / 4)')
    if (ground) style.backgroundColor = adapt(ground, 'min(l, 0.38, 1.25 - l + c)')
  }
}
