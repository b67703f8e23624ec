/**
 * Tenants' own HTML brings style sheets, which would reach the whole client. Each holds for the element around it alone.
 * The browser writes the rules anew, so that no brace in them leads out.
 */
export function confineStyles(element: Node) {
  if (element.nodeName.toLowerCase() !== 'style') return
  const sheet = new CSSStyleSheet()
  sheet.replaceSync(element.textContent ?? '')
  const rules = Array.from(sheet.cssRules, ({ cssText }) => cssText)
  // Fonts hold for the page wherever they are named.
  element.textContent = `@scope{${rules.filter((rule) => !/@(font-face|property)/.test(rule)).join('')}}`
}
