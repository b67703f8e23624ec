/*
 * Signs members in by password and out again. A client first asks which kind of sign-in a name
 * needs, then posts name and password and gets the keys of a new session. Signing out closes that
 * session and names the identity provider's own sign-out address. The search by name also serves
 * single sign-on.
 */
import type { TenantContext } from '../context.ts'
import type { Data } from '../data/data.ts'
import { json } from '../http.ts'
import { hasAddress } from '../resolvers/members/memberCalled.ts'
import type { Route } from './routes.ts'

/** The member who signs in with this user name or address. */
export const findByName = ({ members }: Data, name?: string | null) =>
  members.find((member) => member.username === name || hasAddress(member, name ?? ''))

export const session = ({ data, sessions, identityProvider }: TenantContext): Route[] => [
  {
    method: 'GET',
    path: /^\/auth_servers\/1\/login\.json$/,
    answer({ res, url: { searchParams } }) {
      const member = findByName(data, searchParams.get('usercheck'))
      // The single button asks for SAML whoever the member is. Otherwise the member's own kind
      // counts, and an unknown name is answered like a member without one.
      const type = searchParams.has('singleButtonSignOn') ? 'saml20sp' : (member?.authType ?? 'local')
      json(res, { auth_servers: [{ type, settings: { webViewCapable: true } }] })
    },
  },
  {
    method: 'POST',
    path: /^\/login\.json$/,
    answer({ res, body: { username, password } }) {
      const refuse = (phrase: string) => json(res, { params: { error_msg: data.languageMap[phrase] } })
      if (!password) return refuse('enter_password')
      const member = findByName(data, username)
      // Members with an `authType` sign in through a provider, so a password does not help them.
      // All these cases give the same phrase, which does not tell them apart.
      if (!member || member.authType || member.disabled || member.password !== password)
        return refuse('login_error_message')
      json(res, { auth_info: { ...sessions.open(member.id), redirect_url: '/' } })
    },
  },
  {
    method: 'DELETE',
    path: /^\/login$/,
    answer: ({ req, res, userId }) => {
      if (!userId) return json(res, { error: 'Not signed in' }, 401)
      // Only the session of this key is named here, not the member.
      sessions.close(String(req.headers['x-vexlo-session-key']))
      const member = data.members.find(({ id }) => id === userId)
      json(res, { logoutUrl: member && identityProvider.signOutAddress(member.username) })
    },
  },
  {
    // Clients report failed sign-ins here.
    method: 'PUT',
    path: /^\/failedSSOlogin\/1\/track\.json$/,
    answer: ({ res }) => json(res, {}),
  },
]
