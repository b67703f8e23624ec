import { randomUUID } from 'node:crypto'
import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import type { Route } from './routes.ts'

/** What the client asks when a member opens the page of a menu link. */
export const pluginLinks = ({ data, pluginPages }: TenantContext): Route[] => [
  {
    method: 'PUT',
    path: /^\/pluginlink\/\d+\/track\.json$/,
    answer: ({ res, userId }) => json(res, {}, userId ? 200 : 401),
  },
  {
    // Vouches for the member to the page of the same name.
    method: 'GET',
    path: /^\/plugin-sign-on\/\w+$/,
    answer({ res, url, userId }) {
      const member = data.members.find(({ id }) => id === userId)
      if (!member) return json(res, { error: 'Not signed in' }, 401)
      json(res, {
        url: `${pluginPages.origin}${url.pathname.replace('sign-on', 'pages')}`,
        post_params: { username: member.username, ticket: randomUUID() },
      })
    },
  },
]
