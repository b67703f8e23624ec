import { randomUUID } from 'node:crypto'
import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from 'node:http'
import { escape as escapeHtml } from 'es-toolkit/string'
import { sendPage } from './sendPage.ts'

const PATH = '/identity-provider'

const page = (res: ServerResponse, content: string) => sendPage(res, 'Harbour ID', content)

/**
 * Where members with single sign-on prove who they are. It belongs to somebody else, so it takes no requests from the
 * client's scripts; a test can give it a host of its own and see what reaches it.
 */
export function createIdentityProvider(origin: string) {
  const requests: { method?: string; url: string; headers: IncomingHttpHeaders }[] = []
  /** The tenants' pages that wait for an answer, with the user name that the member typed there. */
  const waiting = new Map<string, { username: string; back: string }>()
  /** User names, by the browsers' cookies and by what can be used once to sign in or out. */
  const sessions = new Map<string, string>()
  const tickets = new Map<string, string>()
  const signOuts = new Map<string, string>()

  const remember = <Value>(map: Map<string, Value>, value: Value) => {
    const id = randomUUID()
    map.set(id, value)
    return id
  }
  const takeOnce = (map: Map<string, string>, id: string | null) => {
    const username = map.get(id ?? '')
    map.delete(id ?? '')
    return username
  }

  function signOn(url: URL, req: IncomingMessage, res: ServerResponse) {
    const id = url.searchParams.get('request') ?? ''
    const request = waiting.get(id)
    if (!request) return page(res, '<p>This sign-in has ended. Please start again.</p>')
    const answer = url.searchParams.get('answer')
    const known = sessions.get(/harbour_session=([^;]+)/.exec(req.headers.cookie ?? '')?.[1] ?? '')
    const username = answer === 'continue' ? url.searchParams.get('username') : known
    if (!username && !answer)
      return page(
        res,
        `<p>Sign in with your harbour account.</p>
        <form><input type="hidden" name="request" value="${escapeHtml(id)}">
        <label>User name <input name="username" autocomplete="username" value="${escapeHtml(request.username)}"></label>
        <button name="answer" value="continue">Continue</button>
        <button name="answer" value="cancel">Cancel</button></form>`,
      )
    waiting.delete(id)
    const back = new URL(request.back)
    if (username) {
      back.searchParams.set('ticket', remember(tickets, username))
      res.setHeader('set-cookie', `harbour_session=${remember(sessions, username)}; path=${PATH}; HttpOnly`)
    }
    res.writeHead(302, { location: back.href }).end()
  }

  function signOut(url: URL, res: ServerResponse) {
    const username = takeOnce(signOuts, url.searchParams.get('id'))
    for (const [id, name] of sessions) if (name === username) sessions.delete(id)
    page(res, '<p>You have signed out.</p>')
  }

  return {
    /** Where browsers reach it. */
    origin,
    requests,
    isOwn: (path = '') => path.startsWith(`${PATH}/`),
    handle(req: IncomingMessage, res: ServerResponse) {
      const url = new URL(req.url ?? '', this.origin)
      requests.push({ method: req.method, url: url.href, headers: req.headers })
      if (req.method === 'GET' && url.pathname === `${PATH}/sign-on`) signOn(url, req, res)
      else if (req.method === 'GET' && url.pathname === `${PATH}/sign-out`) signOut(url, res)
      else res.writeHead(404).end()
    },
    /** The page that asks the member and then leads to `back` with a ticket, or without one after a refusal. */
    signOnAddress(username: string, back: string) {
      return `${this.origin}${PATH}/sign-on?request=${remember(waiting, { username, back })}`
    },
    /** The user name that a ticket stands for, once. */
    redeem: (ticket: string | null) => takeOnce(tickets, ticket),
    /** The page that forgets the member; none for somebody whom the provider doesn't know. */
    signOutAddress(username: string) {
      if (![...sessions.values()].includes(username)) return undefined
      return `${this.origin}${PATH}/sign-out?id=${remember(signOuts, username)}`
    },
  }
}
