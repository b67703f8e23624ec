import type { SyntheticEvent } from 'react'
import GOOGLE_FONTS from './fonts.css?url'

/**
 * Hands the fonts of a stylesheet to the page and takes the sheet out of force: as long as a sheet declares fonts, Chromium
 * lays out the whole page anew with each style that a later element brings.
 */
function takeFonts({ currentTarget: { sheet } }: SyntheticEvent<HTMLLinkElement>) {
  if (!sheet) return
  const faces = Array.from(sheet.cssRules, (rule) => {
    const { style } = rule as CSSFontFaceRule
    const read = (name: string) => style.getPropertyValue(`font-${name}`)
    return new FontFace(read('family').replaceAll(/["']/g, ''), style.getPropertyValue('src'), {
      style: read('style'),
      weight: read('weight'),
      display: read('display') as FontDisplay,
      unicodeRange: style.getPropertyValue('unicode-range'),
    })
  })
  for (const face of faces) document.fonts.add(face)
  sheet.disabled = true
}

/** Those of labels and headings come before the first are drawn: else the page is laid out again for them. */
export function fetchFonts() {
  for (const weight of [600, 700]) document.fonts?.load(`${weight} 1em Assistant`).catch(() => {})
}

/** The client's font. */
export const Fonts = () => <link rel="stylesheet" href={GOOGLE_FONTS} onLoad={takeFonts} />
