/** Escaped letters and strings, which may hold anything. */
const literals = /\\.|"(?:\\.|[^"\\])*"/gs
const innermostCall = /:([\w-]+)\(([^()]*)\)/

/**
 * Whether a rule holds only where something outside its scope is as it says. With a picture to fetch, it would tell others
 * what the reader's page shows, down to the letters typed into its fields.
 */
export function looksOutside(selector: string) {
  if (selector.length > 2000) return true // nobody writes such, other than to keep the reader's browser busy
  let rest = selector.replace(literals, '')
  for (let call = innermostCall.exec(rest); call; call = innermostCall.exec(rest)) {
    const [whole, name, inside = ''] = call
    const isWithin = name === 'has' || (name!.startsWith('nth-') && !/\bof\b/.test(inside))
    if (/:scope|&/.test(inside)) return true
    if (!isWithin && /\S[\s>+~]+[^\s,]/.test(inside.replace(/,\s*/g, ','))) return true
    rest = rest.replace(whole, '*')
  }
  return /[^\s,]\s*(:scope|&)/.test(rest)
}

/** The list of a `select` opens over the whole page. With a look of its own it may cover all of that, and hold a frame. */
const coversPage = (selector: string) => selector.includes('::picker')

const isForbidden = (rule: CSSRule) =>
  'selectorText' in rule
    ? looksOutside(String(rule.selectorText)) || coversPage(String(rule.selectorText))
    : // Fonts and movements hold for the page wherever they are named, the client's own ones too.
      /^@(font-face|property|scope|(-webkit-)?keyframes (animation|glyph)-)/.test(rule.cssText)

/**
 * For a rule that stands in others, browsers try every way in which the elements around one may fit them all. Within three
 * rules, or within two with lists, a short text has more ways than they can ever try.
 */
const isEndless = (outer: string[]) => outer.length > 2 || (outer.length > 1 && outer.join('').includes(','))

/** `outer` are the selectors of the rules that the group stands in. */
function dropForbidden(group: Pick<CSSGroupingRule, 'cssRules' | 'deleteRule'>, outer: string[] = []) {
  for (let index = group.cssRules.length - 1; index >= 0; index--) {
    const rule = group.cssRules[index]!
    const own = 'selectorText' in rule ? [String(rule.selectorText)] : []
    if (isForbidden(rule) || (own.length && isEndless(outer))) group.deleteRule(index)
    else if ('cssRules' in rule) dropForbidden(rule as CSSGroupingRule, [...outer, ...own])
  }
}

/**
 * Tenants' own HTML brings style sheets, which would reach the whole client. Each holds for the element around it alone.
 * The browser writes the rules anew, so that no brace in them leads out.
 */
export function confineStyles(element: Node) {
  if (element.nodeName.toLowerCase() !== 'style') return
  const sheet = new CSSStyleSheet()
  sheet.replaceSync(element.textContent ?? '')
  dropForbidden(sheet)
  element.textContent = `@scope{${Array.from(sheet.cssRules, ({ cssText }) => cssText).join('')}}`
}
