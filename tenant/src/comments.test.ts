/*
 * Runs the comment operations of a tenant by its GraphQL `execute`, without a server in between,
 * and checks paging, nesting, drafts, publishing and deletion. Each test opens a tenant of its own
 * and then asks as different users, so that what one may see or do can be held against another.
 * The expected counts and places rest on the comments that post 51 starts with.
 */
import { expect, test } from 'vitest'
import { createTenant } from './tenant'

interface Comment {
  id: number
  parentId: number
  draft: boolean
  deleted: boolean
  subCommentCount: number
  createdTimestamp: number
  editedTimestamp: number | null
  likedByMe: boolean
  content: { body: string; attachments: { id: number; note: string | null; draft: boolean }[] }
}

const [ADA, BEN, EVA] = [1, 2, 5]
/** The post with the long thread. */
const NAMES = 51
const fields = `id parentId draft deleted subCommentCount createdTimestamp editedTimestamp likedByMe
  content { body attachments { id note draft } }`

function openTenant() {
  const tenant = createTenant()
  // Each operation is aliased to `answer`, so one unwrapping fits them all. The first GraphQL
  // error is thrown as an exception, which lets tests match refusals with `rejects.toThrow`.
  async function run<Answer>(query: string, userId: number, variables = {}) {
    const answer = await tenant.execute({ query, variables }, userId)
    const { data, errors } = answer as { data: { answer: Answer }; errors?: { message: string }[] }
    if (errors) throw new Error(errors[0]!.message)
    return data.answer
  }
  // The input type follows from the operation's prefix: `createPostCommentDraft` takes
  // CreateCommentInput, while saving and publishing take UpdateCommentInput. An operation with
  // another input type needs a further case here.
  const write = (operation: string, userId: number, input: object) => {
    const type = operation.startsWith('create') ? 'CreateCommentInput' : 'UpdateCommentInput'
    const query = `mutation ($input: ${type}!) { answer: ${operation}(input: $input) { ${fields} } }`
    return run<Comment>(query, userId, { input })
  }
  // Only `id` is asked for, so the other fields of the returned Comment are undefined at run time.
  const change = (operation: string, userId: number, commentId: number) =>
    run<Comment>(`mutation { answer: ${operation}(commentId: ${commentId}) { id } }`, userId)
  // The defaults ask for the first page of the top level. A returned cursor can be passed in as it
  // is: `lastId` is picked out of it and `hasMore` ignored.
  async function read(userId: number, { lastId = 0, parentCommentId = 0, pageSize = 30 } = {}) {
    const query = `query ($input: GetPostCommentsInput!) {
      answer: getPostCommentsPaginated(input: $input) { comments { ${fields} } cursor { lastId hasMore } } }`
    const input = { postId: NAMES, pageSize, parentCommentId, cursor: { lastId } }
    return run<{ comments: Comment[]; cursor: { lastId: number; hasMore: boolean } }>(query, userId, { input })
  }
  const totalOf = (userId: number) =>
    run<{ totalComments: number }>(`{ answer: getPost(postId: ${NAMES}) { totalComments } }`, userId)
  return { tenant, write, change, read, totalOf }
}
const idsOf = (comments: { id: number }[]) => comments.map(({ id }) => id)

test('the pages of a thread hold each comment once, in the order of time, and the own draft with its parents', async () => {
  const { write, read } = openTenant()
  const all = (await read(ADA, { pageSize: 999 })).comments
  expect(all).toHaveLength(70)
  // Counts neighbours with equal timestamps. The one pair proves that paging also copes with
  // comments that time alone cannot put in order.
  expect(
    all.filter(({ createdTimestamp }, place) => createdTimestamp === all[place + 1]?.createdTimestamp),
  ).toHaveLength(1)

  // The third oldest of 70 lies far outside the newest 30, so it can reach the first page only as
  // the parent of the draft.
  const third = all[2]!.id
  const draft = await write('createPostCommentDraft', BEN, { postId: NAMES, parentId: third, content: { body: 'Me' } })
  const first = await read(BEN)
  // Ben's first page has 32 entries: the 30 newest, then the parent, then his draft. Ada's has
  // just the 30.
  expect(idsOf(first.comments)).toEqual([...idsOf(all.slice(-30)), third, draft.id])
  expect(idsOf((await read(ADA)).comments)).toEqual(idsOf(all.slice(-30)))
  const second = await read(BEN, first.cursor)
  const last = await read(BEN, second.cursor)
  // Later pages hold older comments, hence `last` before `second`. They split the other 40 into 30
  // and 10, and the draft's parent turns up again in its regular place.
  expect(idsOf([...last.comments, ...second.comments])).toEqual(idsOf(all.slice(0, -30)))
  expect([first, second, last].map(({ cursor }) => cursor.hasMore)).toEqual([true, true, false])
})

test('replies go five levels deep, and those of a deleted comment stay', async () => {
  const { read } = openTenant()
  const { comments } = await read(ADA)
  const depths = await Promise.all(
    comments.map(async ({ id }) => {
      // Goes down by the first reply of each level; a comment without replies has depth 1.
      for (let depth = 1, parent = id; ; depth++) {
        const replies = (await read(ADA, { parentCommentId: parent })).comments
        if (!replies[0]) return depth
        parent = replies[0].id
      }
    }),
  )
  expect(Math.max(...depths)).toBe(5)
  expect(comments.filter(({ deleted, subCommentCount }) => deleted && subCommentCount)).toHaveLength(1)
})

test('a draft is its author’s alone until it is published, and then no draft any more', async () => {
  const { tenant, write, change, read, totalOf } = openTenant()
  const parentId = (await read(ADA)).comments.at(-1)!.id
  const { totalComments } = await totalOf(ADA)
  // The file has to be known to the tenant before a comment can name it by id. It starts as a
  // draft and loses that mark when the comment is published.
  tenant.data.attachments.push({ id: 11, url: '/11.png', inline: false, draft: true })
  const content = { body: '<p>Polaris</p>', attachments: [{ id: 11, note: 'Bow' }] }
  const { id: commentId } = await write('createPostCommentDraft', BEN, { postId: NAMES, content })
  for (const operation of ['savePostCommentDraft', 'publishPostComment'])
    await expect(write(operation, ADA, { commentId })).rejects.toThrow('No such comment')
  expect(await write('savePostCommentDraft', BEN, { commentId, parentId })).toMatchObject({ parentId, content })
  expect(await totalOf(BEN)).toEqual({ totalComments })

  // Subscribed before publishing, so that the event cannot be missed.
  const heard = tenant.events.subscribe('postCommentPublished')({ postId: NAMES })
  const published = await write('publishPostComment', BEN, { commentId })
  expect(published).toMatchObject({ draft: false, editedTimestamp: null, content: { attachments: [{ draft: false }] } })
  const { value } = await heard.next()
  // Ada's like comes after the event, which still has to tell her `likedByMe: false` below.
  await change('likeComment', ADA, commentId)
  const toldTo = (userId: number) =>
    (value.postCommentPublished as (_: unknown, caller: object) => Comment)({}, { userId })
  expect([ADA, BEN].map((userId) => toldTo(userId).likedByMe)).toEqual([false, false])
  expect(await totalOf(ADA)).toEqual({ totalComments: totalComments + 1 })
  await expect(write('savePostCommentDraft', BEN, { commentId })).rejects.toThrow('no draft any more')

  // Publishing what is already published edits it, so from here on the rules for changing a
  // comment apply.
  await expect(write('publishPostComment', EVA, { commentId })).rejects.toThrow('You may not change this comment')
  await expect(write('publishPostComment', BEN, { commentId, notifyPolicy: 'allMembers' })).rejects.toThrow(
    'Only owners',
  )
  // Ada may edit Ben's comment and notify all members. The new content names no attachments, and
  // file 11 stays.
  const mended = await write('publishPostComment', ADA, {
    commentId,
    content: { body: 'Vega' },
    notifyPolicy: 'allMembers',
  })
  expect(mended).toMatchObject({
    editedTimestamp: expect.any(Number),
    content: { body: 'Vega', attachments: [{ id: 11 }] },
  })
})

test('what is deleted keeps its place in the thread, but drafts go', async () => {
  const { write, change, read } = openTenant()
  const { comments } = await read(BEN)
  const { id: commentId } = await write('createPostCommentDraft', BEN, { postId: NAMES, content: { body: 'Oops' } })
  await change('deletePostComment', BEN, commentId)
  // A deleted draft leaves no placeholder: the page equals the one read before it was written.
  expect((await read(BEN)).comments).toEqual(comments)
  await expect(write('savePostCommentDraft', BEN, { commentId })).rejects.toThrow('no draft any more')

  const other = comments.at(-1)!
  await expect(change('deletePostComment', EVA, other.id)).rejects.toThrow('You may not delete this comment')
  // A published comment stays in the list, marked as deleted and with its body emptied.
  await change('deletePostComment', ADA, other.id)
  expect((await read(BEN)).comments.at(-1)).toMatchObject({ id: other.id, deleted: true, content: { body: '' } })
})
