import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import { sendFile } from '../sendFile.ts'
import type { Route } from './routes.ts'

export const films = ({ data }: TenantContext): Route[] => [
  {
    // Players ask for these without a session: the token alone says that they may.
    method: 'GET',
    path: /^\/streams\/\d+\/[\w.]+$/,
    answer({ req, res, url }) {
      const [, , id, name] = url.pathname.split('/')
      const film = data.films.get(Number(id))
      const file = film?.stream.get(`${name}`)
      const expires = film?.tokens.get(`${url.searchParams.get('token')}`) ?? 0
      if (expires < Date.now()) json(res, { error: 'This address has expired' }, 403)
      else if (file) sendFile(req, res, file, { 'cache-control': 'no-store' })
      else json(res, { error: 'No such file' }, 404)
    },
  },
]
