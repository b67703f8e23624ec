import { mapValues } from 'es-toolkit'
import type { Tenant } from 'tenant/src/tenant'

interface NewPost {
  /** Who publishes it. */
  userId?: number
  roomId?: number
  /** The room's first one without it. */
  folderId?: number
  title: string
  tags?: string[]
  /** The values of its form: `body` is HTML, `event_datetime` the whole date of an event. */
  form?: Record<string, unknown>
}

/** Lets a member publish a post, as their client would: whoever listens hears of it. */
export async function publishPost(tenant: Tenant, { userId = 2, roomId = 4, folderId, title, tags, form }: NewPost) {
  const run = async (name: string, inputType: string, input: object) => {
    const query = `mutation ($input: ${inputType}!) { post: ${name}(input: $input) { id } }`
    const { data, errors } = (await tenant.execute({ query, variables: { input } }, userId)) as {
      data?: { post: { id: number } }
      errors?: { message: string }[]
    }
    if (!data?.post) throw new Error(errors?.[0]?.message)
    return data.post
  }
  const values = { body: '<p>Read on.</p>', ...form }
  const content = { title, tags: tags?.join(','), form: mapValues(values, (value, name) => ({ name, value })) }
  const { id: postId } = await run('createPostDraft', 'CreatePostInput', { folderId, content })
  await run('publishPost', 'UpdatePostInput', { postId, roomId, folderId })
  return tenant.data.posts.find(({ id }) => id === postId)!
}
