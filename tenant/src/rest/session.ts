import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import type { Route } from './routes.ts'

export const session = ({ data, sessions }: TenantContext): Route[] => [
  {
    method: 'GET',
    path: /^\/auth_servers\/1\/login\.json$/,
    answer: ({ res }) => json(res, { auth_servers: [{ type: 'local', settings: {} }] }),
  },
  {
    method: 'POST',
    path: /^\/login\.json$/,
    answer({ res, body: { username, password } }) {
      const refuse = (phrase: string) => json(res, { params: { error_msg: data.languageMap[phrase] } })
      if (!password) return refuse('enter_password')
      const member = data.members.find((each) => [each.username, each.email].includes(username))
      if (!member || member.disabled || member.password !== password) return refuse('login_error_message')
      json(res, { auth_info: { ...sessions.open(member.id), redirect_url: '/' } })
    },
  },
  {
    method: 'DELETE',
    path: /^\/login$/,
    answer: ({ req, res, userId }) => {
      if (!userId) return json(res, { error: 'Not signed in' }, 401)
      sessions.close(String(req.headers['x-vexlo-session-key']))
      json(res, {})
    },
  },
  {
    // Clients report failed sign-ins here.
    method: 'PUT',
    path: /^\/failedSSOlogin\/1\/track\.json$/,
    answer: ({ res }) => json(res, {}),
  },
]
