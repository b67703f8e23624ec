import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from 'node:http'
import { escape as escapeHtml } from 'es-toolkit/string'
import { createServicePages } from './data/servicePages.ts'
import { readBody } from './http.ts'
import { sendPage } from './sendPage.ts'

const PATH = '/plugin-pages'
/** The plugin server's own. */
const SERVER = '/plugincore/'

/** What the pages ask of the client around them, or of the one that has opened their window. */
const wishes = [
  { action: 'changeUrl', url: '/notifications' },
  { action: 'changeHash', value: 'friday' },
  { action: 'getDeviceInfo', plugin: 'roster' },
  { action: 'headerUpdate', hide: [{ selector: '#searchIcon' }] },
  { action: 'headerUpdate', show: [{ selector: '#rightLogo', html: '<strong>On duty</strong>' }] },
  { action: 'cordova.InAppBrowser.open', href: 'https://roster.example/?b=2&a=1' },
  { action: 'privateMessages.loadInMember', title: 'Friday', body: 'Who takes my shift?' },
  { action: 'openModalPost', value: 1 },
  { action: 'setItem', namespaceId: 'roster', name: 'view', value: { day: 5 } },
  { action: 'getItem', namespaceId: 'roster', name: 'view' },
]

const script = `
  const client = window.opener ?? window.parent
  for (const button of document.querySelectorAll('button'))
    button.onclick = () => client.postMessage(JSON.parse(button.value), '*')
  window.onmessage = ({ data }) => {
    // Some pages note their place once more when they close.
    if (data === 'widePluginViewClosing') client.postMessage({ action: 'changeHash', value: 'last' }, '*')
    const line = document.createElement('li')
    line.textContent = JSON.stringify(data)
    document.querySelector('#messages').append(line)
  }`

const listOf = (values: Iterable<[string, unknown]>) =>
  [...values].map(([name, value]) => `<li>${escapeHtml(`${name}: ${value}`)}</li>`).join('')

function consoleOf(url: URL, body: Record<string, unknown>) {
  const buttons = wishes.map((wish) => {
    const { action, ...fields } = wish
    return `<button value="${escapeHtml(JSON.stringify(wish))}">${action} ${escapeHtml(JSON.stringify(fields))}</button>`
  })
  return `<hr>
    Address: <ul id="query">${listOf(url.searchParams)}</ul>
    Form: <ul id="fields">${listOf(Object.entries(body))}</ul>
    Messages: <ul id="messages"></ul>
    ${buttons.join('')}<script>${script}</script>`
}

/**
 * The pages that the tenant's menu links lead to. Below what members read, they show what has reached them, and can ask
 * something of the client. They belong to somebody else, but take any header from the client's scripts, so that a test that
 * gives them a host of their own sees what should not have come.
 */
export function createPluginPages(origin: string) {
  const requests: { method?: string; url: string; headers: IncomingHttpHeaders; body: Record<string, unknown> }[] = []
  return {
    /** Where browsers reach them. */
    origin,
    requests,
    /** For tests and those who develop. */
    hasConsole: true,
    isOwn: (path = '') => path.startsWith(`${PATH}/`) || path.startsWith(SERVER),
    async handle(req: IncomingMessage, res: ServerResponse) {
      res.setHeader('access-control-allow-origin', '*')
      res.setHeader('access-control-allow-headers', String(req.headers['access-control-request-headers'] ?? '*'))
      if (req.method === 'OPTIONS') return void res.writeHead(204).end()
      const url = new URL(req.url ?? '', this.origin)
      const body = (await readBody(req)) ?? {}
      requests.push({ method: req.method, url: url.href, headers: req.headers, body })
      const name = decodeURIComponent(url.pathname.split('/').at(-1)!)
      const pages = new Map(Object.entries(createServicePages()))
      const [title, content] = pages.get(name) ?? [escapeHtml(name), '<p>There is nothing here yet.</p>']
      sendPage(res, title, this.hasConsole ? content + consoleOf(url, body) : content)
    },
  }
}
