import type { Plugin } from 'vite'
import { explanation, supportedBrowsers } from './supportedBrowsers.ts'

/** Gives `index.html` the words and links of `UnsupportedBrowserWarning` for browsers that can't run the client's code. */
export const unsupportedBrowserPage = (): Plugin => ({
  name: 'unsupported-browser-page',
  transformIndexHtml(html) {
    const links = supportedBrowsers.map(({ name, url }) => `<a href="${url}">${name}</a>`)
    return html.replace("'%UNSUPPORTED_BROWSER%'", () =>
      JSON.stringify(`<p>${links.join(' &nbsp; ')}</p><p>${explanation}</p>`),
    )
  },
})
