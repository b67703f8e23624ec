/*
 * Holds the words and links that two places share: the React page of `UnsupportedBrowserWarning`,
 * and the Vite plugin that writes them into `index.html`. The plugin puts names, addresses and
 * explanation into markup unescaped, so they have to stay free of markup characters.
 */
import { faChrome } from '@fortawesome/free-brands-svg-icons/faChrome'
import { faEdge } from '@fortawesome/free-brands-svg-icons/faEdge'
import { faFirefoxBrowser } from '@fortawesome/free-brands-svg-icons/faFirefoxBrowser'
import { faSafari } from '@fortawesome/free-brands-svg-icons/faSafari'
import type { IconDefinition } from 'kits/icons/iconIndex'

export interface BrowserLink {
  name: string
  icon: IconDefinition
  /** The vendor's download page. */
  url: string
}

/**
 * Both places draw the links before this text, which "above" relies on.
 */
export const explanation =
  "Your current browser isn't supported to run this app. Try most recent versions of Edge, Chrome, Firefox or Safari. Check the links above."

/**
 * Drawn in this order; `name` is also the React key, so it must be unique.
 */
export const supportedBrowsers: BrowserLink[] = [
  { name: 'Edge', icon: faEdge, url: 'https://www.microsoft.com/edge/download' },
  { name: 'Chrome', icon: faChrome, url: 'https://www.google.com/chrome/' },
  { name: 'Firefox', icon: faFirefoxBrowser, url: 'https://www.mozilla.org/firefox/new/' },
  { name: 'Safari', icon: faSafari, url: 'https://www.apple.com/safari/' },
]
