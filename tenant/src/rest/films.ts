/*
 * Serves a film in three ways: the files of its stream, an HTML page with a player in it, and a
 * CSV file of how far members have watched. Each route has its own test of who may ask. Stream
 * files go by a token in the address, the page by whether a post with the film is open to the
 * caller, and the statistics by the right to change the film.
 */
import { escape as escapeHtml } from 'es-toolkit/string'
import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import { fileIn, findOwnFilm, postsWith } from '../resolvers/attachments/fileAccess.ts'
import { isOpenTo } from '../resolvers/posts/postAccess.ts'
import { sendFile } from '../sendFile.ts'
import type { Route } from './routes.ts'

export const films = ({ data }: TenantContext): Route[] => [
  {
    // Players ask for these without a session: the token alone says that they may.
    method: 'GET',
    path: /^\/streams\/\d+\/[\w.]+$/,
    answer({ req, res, url }) {
      // The leading slash makes the first part empty, so `/streams/7/a.ts` gives "7" and "a.ts"
      // after two skipped parts.
      const [, , id, name] = url.pathname.split('/')
      const film = data.films.get(Number(id))
      const file = film?.stream.get(`${name}`)
      // An unknown film or token counts as expiring at 0, so it is refused with 403 before a
      // missing file can be told with 404.
      const expires = film?.tokens.get(`${url.searchParams.get('token')}`) ?? 0
      if (expires < Date.now()) json(res, { error: 'This address has expired' }, 403)
      else if (file) sendFile(req, res, file, { 'cache-control': 'no-store' })
      else json(res, { error: 'No such file' }, 404)
    },
  },
  {
    // Other sites show this page in a frame.
    method: 'GET',
    path: /^\/views$/,
    query: 'embedVideoPlayer',
    answer({ res, url, userId }) {
      const id = Number(url.searchParams.get('embedVideoPlayer'))
      // One open post that carries the film is enough, whatever other posts carry it too.
      const post = postsWith(data, id).find((each) => isOpenTo(data, each, userId))
      const file = data.films.get(id) && post && fileIn(post, id)
      if (!file) return json(res, { error: 'No such film' }, 404)
      res.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
      res.end(`<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(`${file.name}`)}</title>
<style>body { margin: 0; background: #000 } video { display: block; width: 100%; height: 100vh }</style>
<video controls playsinline src="${file.url}"></video>
</html>`)
    },
  },
  {
    method: 'GET',
    path: /^\/csv_of_analytics\/0\/videos\/\d+$/,
    answer({ res, url, userId }) {
      const id = Number(url.pathname.split('/').at(-1))
      const film = userId && findOwnFilm(data, id, userId)
      if (!film) return json(res, { error: 'Only who may change the film sees its statistics' }, 403)
      // Members without recorded positions get no row. For the others the furthest position
      // counts, in whole seconds: 3.2 and 41.7 give 42.
      const rows = data.members.flatMap(({ id: member, displayName }) => {
        const positions = film.positions.get(member)
        const isDone = data.completions.get(id)?.has(member)
        return positions ? [[`"${displayName}"`, Math.round(Math.max(...positions)), isDone ? 'yes' : 'no']] : []
      })
      res.writeHead(200, {
        'content-type': 'text/csv; charset=utf-8',
        'content-disposition': 'attachment; filename="views.csv"',
      })
      res.end([['Name', 'Seconds', 'To its end'], ...rows].join('\n'))
    },
  },
]
