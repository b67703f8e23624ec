import { expect, test } from 'vitest'
import { createThreadStore } from './createThreadStore'
import {
  type CommentNode,
  createTreeBuilder,
  emptyThread,
  getLastId,
  type PostComment,
  takeNews,
  takePage,
} from './thread'

/** A comment of that second; others say more. */
const comment = (id: number, more: Partial<PostComment> = {}) =>
  ({ id, parentId: 0, createdTimestamp: id, draft: false, deleted: false, subCommentCount: 0, ...more }) as PostComment
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => comment(from + index))

/** A thread that grows; `tree()` tells it by ids, like `1(2 3(4)) 5`. */
function open() {
  let thread = emptyThread
  const build = createTreeBuilder()
  const nodes = () => build(thread, () => true)
  const tell = (level: CommentNode[]): string =>
    level.map(({ id, comments }) => (comments ? `${id}(${tell(comments)})` : id)).join(' ')
  type Page = Partial<Parameters<typeof takePage>[1]>
  return {
    nodes,
    tree: () => tell(nodes()),
    lastId: (parentCommentId = 0) => getLastId(thread, parentCommentId),
    comment: (id: number) => thread.comments.get(id),
    read(comments: PostComment[], { parentCommentId = 0, hasMore = true, ...more }: Page = {}) {
      const isFirst = !getLastId(thread, parentCommentId) || !!more.isFirst
      thread = takePage(thread, { parentCommentId, hasMore, comments, known: thread.comments, ...more, isFirst })
    },
    hear(news: Partial<PostComment> & { id: number }) {
      const taken = takeNews(thread, news)
      thread = taken.thread
      return taken.isNew
    },
  }
}

test('each level grows backwards from its own oldest page, whatever else the draft brings along', () => {
  const { read, tree, lastId } = open()
  const draft = comment(99, { parentId: 3, draft: true })
  read([...range(40, 42), comment(3), draft])
  expect(lastId()).toBe(40)
  read([comment(9, { parentId: 3 }), comment(8, { parentId: 3 })], { parentCommentId: 3 })
  read(range(37, 39))
  read(range(2, 4), { hasMore: false })
  expect(tree()).toBe('2 3(8 9 99) 4 37 38 39 40 41 42')
  expect([lastId(), lastId(3)]).toEqual([2, 8])
})

test('a first page that is read again joins the thread, or starts it afresh where comments would be missing', () => {
  const { read, tree, nodes, lastId, hear, comment: find } = open()
  read(range(10, 12))
  read(range(7, 9))
  hear(comment(13))
  read(
    [
      comment(12, { content: { __typename: 'PostCommentContent', id: 1, body: 'mended', attachments: [] } }),
      comment(13),
      comment(14),
    ],
    {
      isFirst: true,
    },
  )
  expect(tree()).toBe('7 8 9 10 11 12 13 14')
  expect(find(12)?.content?.body).toBe('mended')
  expect(lastId()).toBe(7)

  hear(comment(51)) // after the page was made
  read(range(48, 50), { isFirst: true, known: new Map([7, 14].map((id) => [id, comment(id)])), kept: 8 })
  expect(tree()).toBe('8 48 49 50 51')
  expect(lastId()).toBe(48)

  hear(comment(113)) // once the line is back, just before the page is asked for
  read(range(84, 113), { isFirst: true })
  expect([nodes().length, lastId()]).toEqual([30, 84])
})

test('older comments and replies that come once the thread has started afresh leave no gap in it', async () => {
  const answers = new Map<string, (comments: PostComment[]) => void>()
  const store = createThreadStore(() => ({
    readPage: ({ parentCommentId, lastId }) =>
      new Promise((resolve) => {
        answers.set(`${parentCommentId} ${lastId}`, (comments) => resolve({ comments, hasMore: true }))
      }),
    readHeldPage: () => ({ comments: range(31, 60), hasMore: true }),
    onPublished: () => {},
  }))
  const { fetchMore, refetch } = store.get()
  const older = [fetchMore({ parentCommentId: 0 }), fetchMore({ parentCommentId: 40 })]
  await expect.poll(() => answers.size).toBe(2)
  const newest = refetch()
  await expect.poll(() => answers.size).toBe(3)
  answers.get('0 0')!(range(91, 120))
  await newest
  answers.get('0 31')!(range(1, 30))
  answers.get('40 0')!([comment(70, { parentId: 40 })])
  await Promise.all(older)
  expect(store.get().data.comments.map(({ id }) => id)).toEqual(range(91, 120).map(({ id }) => id))
  void store.get().fetchMore({ parentCommentId: 0 })
  await expect.poll(() => answers.has('0 91')).toBe(true)
})

test('a comment takes over what a record carries, is counted once, and moves with its draft', () => {
  const { read, tree, hear, comment: find } = open()
  read([...range(1, 2), comment(5, { parentId: 1, draft: true })], { hasMore: false })
  hear({ id: 5, parentId: 2 })
  expect(tree()).toBe('1 2(5)')
  expect(hear(comment(5, { parentId: 2 }))).toBe(true)
  expect(hear(comment(5, { parentId: 2 }))).toBe(false)
  expect(hear(comment(3, { parentId: 2, editedTimestamp: 9 }))).toBe(false) // older than what has been read
  expect(hear(comment(4, { parentId: 2, deleted: true }))).toBe(false)
  hear({ id: 2, likedByMe: true, totalLikes: 4 })
  expect(find(2)).toMatchObject({ subCommentCount: 1, totalLikes: 4, deleted: false })

  hear(comment(6, { parentId: 1, draft: true }))
  hear({ id: 6, deleted: true })
  hear({ id: 1, deleted: true })
  expect(tree()).toBe('1 2(3 4 5)')
  hear({ id: 77, likedByMe: true })
  expect(find(77)).toBeUndefined()
})

test('only a changed comment and those above it become other records', () => {
  const { read, nodes, hear } = open()
  read([...range(1, 2), comment(3, { parentId: 1 }), comment(4, { parentId: 3 })])
  const [first, second] = nodes()
  hear({ id: 4, totalLikes: 1 })
  const [changed, same] = nodes()
  expect(same).toBe(second)
  expect(changed).not.toBe(first)
  expect(changed?.comments?.[0]?.comments?.[0]?.totalLikes).toBe(1)
})
