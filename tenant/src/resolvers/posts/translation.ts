import type { Caller, TenantContext } from '../../context.ts'
import { byTime, commentFor } from './commentAccess.ts'
import { findPost, postFor } from './postAccess.ts'

interface Arguments {
  input: { postId: number; languageTo: string; limit?: number }
}

export const translation = ({ data }: TenantContext) => ({
  /** Nobody here speaks all languages: each text only begins with the code of the one that is wanted. */
  getPostLanguageTranslation({ input: { postId, languageTo, limit = 30 } }: Arguments, { userId }: Caller) {
    const found = findPost(data, postId, userId)
    const translate = (text: string) => text.replace(/^(<\w[^>]*>)*/, (tags) => `${tags}[${languageTo}] `)
    const post = postFor(data, found, userId)
    const { title, form } = post.content
    const body = form.body && { ...form.body, value: translate(`${form.body.value}`) }
    const comments = found.comments.filter(({ draft, deleted }) => !draft && !deleted).toSorted(byTime)
    return {
      post: {
        ...post,
        content: { ...post.content, title: translate(title), form: { ...form, ...(body && { body }) } },
      },
      comments: comments.slice(-limit).map((comment) => {
        const { content, ...others } = commentFor(data, found, comment, userId)
        return { ...others, content: { ...content, body: translate(content.body) } }
      }),
    }
  },
})
