/*
 * Packs the attachments of a post or of one comment into a ZIP archive. Whoever may see the post
 * may have the files, and a post that is hidden from the member is answered like one that does not
 * exist.
 */
import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import { maySee } from '../resolvers/posts/postAccess.ts'
import { zipOf } from '../zipOf.ts'
import type { Route } from './routes.ts'

/** The files that stand below a post, or below one of its comments, as one archive. */
export const zip = ({ data }: TenantContext): Route[] => [
  {
    method: 'GET',
    path: /^\/zip\/\d+\/atoms\.json$/,
    answer({ res, url, userId }) {
      if (!userId) return json(res, { error: 'Not signed in' }, 401)
      const post = data.posts.find(({ id }) => url.pathname === `/zip/${id}/atoms.json`)
      if (!post || !maySee(data, post, userId)) return json(res, { error: 'No such post' }, 404)
      // Without the parameter this is 0, which stands for the post itself.
      const commentId = Number(url.searchParams.get('comment_id'))
      // Drafts are passed over, so asking for one gives the same 404 as an unknown comment.
      const comment = post.comments.find(({ id, draft }) => id === commentId && !draft)
      if (commentId && !comment) return json(res, { error: 'No such comment' }, 404)
      const files = (comment ?? post).content.attachments
        .filter(({ inline }) => !inline)
        .flatMap(({ name, url }, place) => {
          // Files are kept by path, so the origin is cut from the address. One that is not found
          // is left out but still uses up its number: the archive may hold `1 plan.pdf` and `3
          // plan.pdf`.
          const file = data.files.get(url.replace(data.origin, ''))
          // Two files may have the same name.
          return file ? { name: `${place + 1} ${name}`, content: file.content } : []
        })
      res.writeHead(200, {
        'content-type': 'application/zip',
        'content-disposition': 'attachment; filename="files.zip"',
      })
      res.end(zipOf(files))
    },
  },
]
