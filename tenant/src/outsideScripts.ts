import type { IncomingMessage, ServerResponse } from 'node:http'
import { text } from 'node:stream/consumers'

const PATH = '/outside-scripts/'

/** What a script was called with, or its own name and element once it runs. */
type Call = unknown[]

/**
 * Stands in for all the scripts that administrators can add: takes over the calls that wait for it, and reports each. Sent
 * to browsers as it stands, so all that it needs is within it.
 */
function standIn(kind: string, path: string) {
  // biome-ignore lint/suspicious/noExplicitAny: the functions that such scripts leave in a page
  const page = window as any
  page.outsideCalls ??= []
  /** With all that came before: reports may overtake each other, and the last must outlive the page. */
  const report = (...call: Call) => {
    page.outsideCalls.push(call)
    navigator.sendBeacon(`${path}calls`, JSON.stringify({ page: performance.timeOrigin, calls: page.outsideCalls }))
  }
  const reportAs =
    (name: string) =>
    (...values: unknown[]) =>
      report(name, ...values)
  const takeOver = (name: string, waiting: ArrayLike<unknown>[] = []) => {
    for (const values of waiting) report(name, ...Array.from(values))
    return reportAs(name)
  }
  report('loaded', kind, document.currentScript?.id ?? '')

  if (kind === 'intercom') {
    const chat = Object.assign(document.createElement('aside'), { id: 'outside-chat' })
    chat.style.cssText = 'position: fixed; right: 1rem; bottom: 1rem; padding: 1rem; background: #fff; color: #000'
    page.Intercom = (name: string, values?: { email?: string }) => {
      report('Intercom', name, ...(values ? [values] : []))
      if (name === 'shutdown') return chat.remove()
      chat.textContent = `Chat with ${values?.email}`
      document.body.append(chat)
    }
  }
  if (kind === 'google') page.dataLayer.push = takeOver('dataLayer', page.dataLayer)
  if (kind === 'facebook') page.fbq.callMethod = takeOver('fbq', page.fbq.queue)
  if (kind === 'upscope') page.Upscope = takeOver('Upscope', page.Upscope.q)
  if (kind === 'skyslope')
    customElements.define(
      'skyslope-widget',
      class extends HTMLElement {
        connectedCallback() {
          report('skyslope-widget', this.getAttribute('client-id'))
        }
      },
    )
}

/** The hosts of the scripts by others that administrators add to the client, each below its own name. */
export function createOutsideScripts() {
  const pages = new Map<number, Call[]>()
  return {
    /** What the scripts have reported, page by page. */
    get calls() {
      return [...pages.values()]
    },
    isOwn: (path = '') => path.startsWith(PATH),
    async handle(req: IncomingMessage, res: ServerResponse) {
      const [kind = '', ...path] = (req.url ?? '').slice(PATH.length).split('/')
      if (kind === 'calls') {
        const { page, calls } = JSON.parse(await text(req))
        if (calls.length > (pages.get(page)?.length ?? 0)) pages.set(page, calls)
        return void res.writeHead(204).end()
      }
      const isStyle = path.at(-1)?.endsWith('.css')
      res.writeHead(200, { 'content-type': `text/${isStyle ? 'css' : 'javascript'}; charset=utf-8` })
      res.end(isStyle ? 'skyslope-widget { display: none }' : `(${standIn})(${JSON.stringify(kind)}, '${PATH}')`)
    },
  }
}
