import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from 'node:http'
import { addMember } from './data/accounts.ts'
import type { Data } from './data/data.ts'
import { json, readBody } from './http.ts'
import { findByName } from './rest/session.ts'
import type { createSessions } from './sessions.ts'

const PATH = '/sign-in-plugin'

interface Site {
  id?: number | string
  app_name?: string
  domain_name: string
}

/**
 * The operator's central server for visitors who don't know their tenant or have no account yet. It takes any header, so
 * that a test that gives it a host of its own sees what reaches it.
 */
export function createSignInPlugin(data: Data, sessions: ReturnType<typeof createSessions>) {
  const requests: { name: string; headers: IncomingHttpHeaders; url: URL; body: unknown }[] = []
  /** The tenants that know somebody, by what they type; this one alone knows its members. */
  const sites = new Map<string, Site[]>()

  const answers: Record<string, (body: Record<string, unknown>, url: URL) => unknown> = {
    'POST public_user_create.json'({ email, pw1, pw2 }) {
      if (findByName(data, String(email))) return { error: 'This address has an account already.' }
      if (!pw1 || pw1 !== pw2) return { error: 'The two passwords differ.' }
      const name = String(email)
      const member = addMember(data, {
        adminLevel: 'none',
        displayName: name.split('@')[0]!,
        username: name,
        email: name,
        password: `${pw1}`,
      })
      return { new_user_info: sessions.open(member.id) }
    },
    'POST contact_us_app.json': () => ({}),
    'GET login_router.json'(_, { searchParams }) {
      const typed = searchParams.get('input') ?? ''
      const own = { app_name: data.appSettings.app_name, domain_name: data.origin }
      return { sites: sites.get(typed) ?? (findByName(data, typed) ? [own] : []) }
    },
  }

  return {
    requests,
    sites,
    isOwn: (path = '') => path.startsWith(`${PATH}/`),
    async handle(req: IncomingMessage, res: ServerResponse) {
      const url = new URL(req.url ?? '', 'http://localhost')
      res.setHeader('access-control-allow-origin', '*')
      res.setHeader('access-control-allow-headers', String(req.headers['access-control-request-headers'] ?? '*'))
      if (req.method === 'OPTIONS') return void res.writeHead(204).end()
      const name = `${req.method} ${url.pathname.split('/').at(-1)}`
      const body = (await readBody(req)) ?? {}
      requests.push({ name, headers: req.headers, url, body })
      const answer = answers[name]
      if (answer) json(res, answer(body, url))
      else json(res, { error: 'Not found' }, 404)
    },
  }
}
