import type { TenantContext } from '../context.ts'
import type { Route } from './routes.ts'
import { findByName } from './session.ts'

/** The pages between the client and the identity provider. */
export const singleSignOn = ({ data, sessions, identityProvider }: TenantContext): Route[] => [
  {
    method: 'GET',
    path: /^\/login$/,
    query: 'method', // without it this is the client's own sign-in page
    answer({ res, url: { searchParams } }) {
      const back = new URL('/login/back', data.origin)
      const app = searchParams.get('tmpnativebackloadurl')
      if (app) back.searchParams.set('app', app)
      const typed = searchParams.get('username') ?? ''
      const address = identityProvider.signOnAddress(findByName(data, typed)?.username ?? typed, back.href)
      res.writeHead(302, { location: address }).end()
    },
  },
  {
    method: 'GET',
    path: /^\/login\/back$/,
    answer({ res, url: { searchParams } }) {
      const username = identityProvider.redeem(searchParams.get('ticket'))
      const member = findByName(data, username)
      const keys = member?.authType && !member.disabled && sessions.open(member.id)
      const refusal = 'Harbour ID did not tell us who you are.'

      // The phone's own browser hands over to the app, whose links begin with its bundle id without dots.
      const app = searchParams.get('app')
      if (app && /^com[a-z0-9]+$/.test(app)) {
        const outcome = new URLSearchParams(keys ? { ...keys, vapMainUrl: data.origin } : { error_msg: refusal })
        return void res.writeHead(302, { location: `${app}:///?${outcome}` }).end()
      }
      const cookies = Object.entries(keys || { 'tmp-info_message': encodeURIComponent(refusal) })
      res.setHeader(
        'set-cookie',
        cookies.map(([name, value]) => `${name}=${value}; path=/`),
      )
      res.writeHead(302, { location: '/' }).end()
    },
  },
]
