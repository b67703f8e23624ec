import type { Element } from 'html-react-parser'
import { styled } from 'kits/settings-theme/themeIndex'

export const PlainLink = styled('a')({ textDecoration: 'none', cursor: 'pointer' })

/** The browser opens the link in a tab or window of its own. */
export const opensApart = ({ ctrlKey, metaKey, shiftKey }: Pick<MouseEvent, 'ctrlKey' | 'metaKey' | 'shiftKey'>) =>
  ctrlKey || metaKey || shiftKey

/** What the link in place of a stored anchor takes over from it. */
export const storedLook = ({ attribs: { class: className, title, style = '' } }: Element) => ({
  className,
  title,
  // Only on the page: markup that is sent elsewhere goes without.
  ref: (link: HTMLAnchorElement | null) => {
    if (link?.isConnected) link.style.cssText = style
  },
})
