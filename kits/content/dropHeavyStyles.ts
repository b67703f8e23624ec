/** Browsers read so many brackets within each other at once. A few thousand more end the tab. */
const MOST = 2000

const count = (text: string, signs: RegExp) => text.match(signs)?.length ?? 0
const isHeavy = (styles: string) => count(styles, /[{(]/g) > MOST

/**
 * A text without the styles that would end the tab of whoever reads it, so that it can be deleted. They are counted, not
 * understood: nothing in them misleads a count.
 */
export function dropHeavyStyles(html: string) {
  if (count(html, /[{(&]/g) <= MOST) return html // "&" may stand for one of the others

  // In a document without a window, and outside its page, the browser reads no styles.
  const box = document.implementation.createHTMLDocument().createElement('div')
  box.innerHTML = html
  const sheets = [...box.querySelectorAll('style, template')] // templates show nothing, but may hold sheets
  const heavy = isHeavy(sheets.map(({ outerHTML }) => outerHTML).join('')) ? sheets : []
  const styled = [...box.querySelectorAll('[style]')].filter((element) => isHeavy(element.getAttribute('style')!))
  for (const sheet of heavy) sheet.remove()
  for (const element of styled) element.removeAttribute('style')
  return heavy.length || styled.length ? box.innerHTML : html
}
