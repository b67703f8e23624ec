import { act, screen, waitFor } from '@testing-library/react'
import { createComment } from 'tenant/src/data/comments'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { usePostCommentsStore } from '~/graphql/hooks/posts/postsHooksIndex'
import type { CommentWritingStore } from './createCommentWriting'
import type { ModeTypes } from './createDesk'
import { useCommentWriting } from './GlobalCommentContext'
import { PostConversation } from './PostConversation'

const POST = 1
const [OLDEST, NEWEST] = [901, 909]

interface Conversation {
  writing: CommentWritingStore
  thread: ReturnType<typeof usePostCommentsStore>
}
function Writer({ onDrawn }: { onDrawn: (conversation: Conversation) => void }) {
  onDrawn({ writing: useCommentWriting(), thread: usePostCommentsStore() })
  return null
}

/** Ada writes below a post, of whose nine comments by her the first page has two. */
async function open() {
  const tenant = createTenant()
  const post = tenant.data.posts.find(({ id }) => id === POST)!
  post.comments = []
  for (let id = OLDEST; id <= NEWEST; id++)
    post.comments.push(createComment({ id, userId: 1, createdTimestamp: id }, `<p>${id}</p>`))

  /** What gets lost of the next publication: what the answer holds, the answer, or all from there on. */
  let lost: 'nothing' | 'record' | 'answer' | 'line' = 'nothing'
  let isDown = false
  const { execute } = tenant
  tenant.execute = async (operation, userId) => {
    if (isDown) throw new TypeError('Failed to fetch')
    const answer = await execute(operation, userId)
    if (operation.operationName !== 'PublishPostComment' || lost === 'nothing') return answer
    const what = lost
    lost = 'nothing'
    if (what === 'record') return { data: { publishPostComment: null } }
    isDown = what === 'line'
    throw new TypeError('Failed to fetch')
  }

  let conversation!: Conversation
  renderWithTenant(
    <PostConversation postId={POST} access="open">
      <Writer
        onDrawn={(drawn) => {
          conversation = drawn
        }}
      />
    </PostConversation>,
    { tenant, appSettings: { paginated_comments_settings: { pageSize: 2 } } },
  )
  const { writing, thread } = conversation
  await act(() => thread.get().refetch())
  while (!thread.get().findComment(OLDEST)) await act(() => thread.get().fetchMore({ parentCommentId: 0 }))
  return {
    tenant,
    writing,
    thread,
    type: (words: string) => act(async () => writing.change(writing.get().key, { body: `<p>${words}</p>` })),
    /** Asks for it to be published while this gets lost. */
    publish(what: typeof lost = 'nothing') {
      lost = what
      return act(() => writing.publishNewPostComment())
    },
    setLineDown(value: boolean) {
      isDown = value
    },
    /** What readers find of the words, by the comments that they answer. */
    findPublished: (words: string) =>
      post.comments.filter(({ draft, content }) => !draft && content.body.includes(words)).map((each) => each.parentId),
  }
}

const kinds: [string, parentId: number, commentId?: number, mode?: keyof typeof ModeTypes][] = [
  ['a new comment', 0],
  ['a reply', NEWEST, NEWEST, 'add'],
  ['the changes of an old comment', 0, OLDEST, 'edit'],
]

test.each(kinds)(
  '%s whose answer gets lost is out, once, and nobody reads of a failure',
  async (_, parentId, id, mode) => {
    const { writing, type, publish, setLineDown, findPublished } = await open()
    const begin = () => act(async () => id && mode && writing.setCommentMode(id, mode))
    await begin()
    await type('The first words')
    expect(await publish('answer')).toBe(true)
    expect(findPublished('The first words')).toEqual([parentId])
    expect(writing.isIdle()).toBe(true)

    await begin()
    await type('The second words')
    expect(await publish('record')).toBe(true)
    expect(findPublished('The second words')).toEqual([parentId])

    await begin()
    await type('The next words')
    expect(await publish('line')).toBe(false)
    expect(await publish()).toBe(false)
    expect(writing.get().content.body).toContain('The next words')
    expect((await screen.findAllByRole('alert')).map(({ textContent }) => textContent)).toEqual([
      expect.stringMatching(/isn’t clear yet/),
    ])
    setLineDown(false)
    expect(await publish()).toBe(true)
    expect(findPublished('The next words')).toEqual([parentId])
    expect(writing.isIdle()).toBe(true)
  },
)

test.each(kinds)(
  '%s settles by itself once the line is back, and no answers come up before',
  async (_, parentId, id, mode) => {
    const { tenant, writing, thread, type, publish, setLineDown, findPublished } = await open()
    const OTHERS = 950
    const { comments } = tenant.data.posts.find((post) => post.id === POST)!
    comments.push(createComment({ id: OTHERS, userId: 2, createdTimestamp: OTHERS, parentId: NEWEST }, '<p>Others</p>'))
    const comeBack = () => act(() => thread.get().refetch())
    await act(async () => id && mode && writing.setCommentMode(id, mode))
    await type('The words')
    await comeBack()
    expect(thread.get().findComment(OTHERS)).toBe(undefined)
    await publish('line')
    await comeBack()
    expect(writing.get().content.body).toContain('The words')
    setLineDown(false)
    await comeBack()
    await waitFor(() => expect(writing.isIdle()).toBe(true))
    expect(findPublished('The words')).toEqual([parentId])
    expect(thread.get().findComment(NEWEST)?.subCommentCount).toBe(parentId ? 2 : 1)
  },
)

test.each<[string, string, (client: Awaited<ReturnType<typeof open>>) => Promise<unknown>]>([
  ['discarded', 'The words', ({ writing }) => writing.discardDraft()],
  [
    'taken up after another sign-in',
    'The words',
    async ({ writing }) => writing.unpack(structuredClone(writing.pack()!)),
  ],
  [
    'written on',
    'The words, and more',
    async ({ writing, type, publish }) => {
      await type('The words, and more')
      await writing.queue.flush()
      expect(writing.get()).toMatchObject({ globalMode: 'edit', isDraft: false })
      await publish()
    },
  ],
])('a reply that is %s while nobody knows whether it is out stays out, once', async (_, words, goOn) => {
  const client = await open()
  const { writing, type, publish, setLineDown, findPublished } = client
  await act(async () => writing.setCommentMode(NEWEST, 'add'))
  await type('The words')
  await publish('line')
  await act(() => writing.discardDraft())
  expect(writing.get().content.body).toContain('The words')
  setLineDown(false)
  await act(() => goOn(client))
  await waitFor(() => expect(writing.isIdle()).toBe(true))
  expect(findPublished('')).toHaveLength(NEWEST - OLDEST + 2)
  expect(findPublished(words)).toEqual([NEWEST])
  expect(screen.queryByText('The draft has been discarded')).toBe(null)
})

test('an answer without a comment has stored nothing, and the words stay', async () => {
  const { tenant, writing, type, publish, findPublished } = await open()
  const flush = () => act(() => writing.queue.flush())
  await type('The words')
  expect(await flush()).toBe(true)
  const answerAgain = tenant.reply('SavePostCommentDraft', { body: { data: null } }) // to each save, which may begin by itself
  await type('The words, and more')
  expect(await flush()).toBe(false)
  answerAgain()
  tenant.reply('PublishPostComment', { body: { data: { publishPostComment: null } }, times: 1 })
  expect(await publish()).toBe(false)
  await screen.findByText(/could not be posted/)
  expect(writing.get().content.body).toContain('and more')
  expect(await publish()).toBe(true)
  expect(findPublished('and more')).toEqual([0])
})

test('who leaves the page over words that the line has kept away is asked, but not once they have arrived', async () => {
  const { type, setLineDown, writing } = await open()
  const isAsked = () => !dispatchEvent(new Event('beforeunload', { cancelable: true }))
  setLineDown(true)
  await type('words')
  await waitFor(() => expect(writing.get().errorSaving).toBeTruthy())
  expect(isAsked()).toBe(true)
  setLineDown(false)
  await waitFor(() => expect(isAsked()).toBe(false), { timeout: 20_000 })
})
