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
    answer: ({ req, res, body }) => {
      const member = data.members.find(({ username }) => username === body.username)
      if (!member || member.password !== body.password)
        return json(res, { params: { error_msg: data.languageMap.wrong_password ?? 'Wrong user name or password.' } })
      const host = req.headers.host === 'localhost:8080' ? 'localhost' : undefined
      json(res, { auth_info: { ...sessions.open(member.id, host), redirect_url: '/' } })
    },
  },
  {
    method: 'DELETE',
    path: /^\/login$/,
    answer: ({ req, res }) => {
      sessions.close(String(req.headers['x-vexlo-session-key']))
      json(res, {})
    },
  },
]
