/*
 * Plays the comments of an open post through against a simulated tenant, whose data the tests
 * change and read directly. Most tests start with `open`, which sets up three comments and renders
 * the post, and then scope their queries to one comment with `find`. Refusals, lost answers and
 * late answers are arranged on the tenant before the click or event they are meant for. What is
 * checked is what the member sees, and at times what the tenant holds.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { type Comment, createComment } from 'tenant/src/data/comments'
import { createTenant } from 'tenant/src/tenant'
import { answerLate } from 'tests/answerLate'
import { cutLine } from 'tests/cutLine'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import { LazyOpenPost } from '../PostDetails/LazyOpenPost'
import { PostDetailsComponent } from '../PostDetails/PostDetailsComponent'

// Fetching the lazily loaded code up front, with a limit of its own, keeps that time out of the
// first test's waits.
beforeAll(LazyOpenPost.fetchCode, 30_000)

const POST = 1
/** Its author Ben has answered Dmitri. */
function open({ userId = 1, ...more }: { userId?: number; archived?: boolean; prohibitComments?: boolean } = {}) {
  // Each call gets a tenant of its own, so changes made by one test don't reach the next.
  const tenant = createTenant()
  const post = tenant.data.posts.find(({ id }) => id === POST)!
  const comment = (id: number, userId: number, body: string, parentId = 0) =>
    createComment({ id, userId, parentId, createdTimestamp: id }, body)
  // The ids serve as timestamps, too: 901 is the oldest. Ben's 902 has 901 as its parent, while
  // the others keep parent 0 and stand on the post itself.
  post.comments = [comment(901, 4, 'By Dmitri'), comment(902, 2, 'By Ben', 901), comment(903, 5, 'By Eva')]
  // Flags such as `archived` have to be on the post before it is rendered in the next line.
  Object.assign(post, more)
  const { sent } = renderWithTenant(<PostDetailsComponent postId={POST} />, { tenant, userId })
  // Queries stay within the nearest article around the text, so equally named buttons of other
  // comments don't match.
  const find = async (text: string) => within((await screen.findByText(text)).closest('article')!)
  return { tenant, sent, find }
}

test('a refused like of a comment is taken back', async () => {
  const { tenant, find } = open()
  const comment = await find('By Dmitri')
  const likes = () => comment.getByRole('button', { name: /^Likes/ }).textContent
  // The delay leaves time to see the count go to 1 before the refusal takes it back to 0.
  tenant.reply('LikeComment', { error: 'Not now', delay: 400, times: 1 })
  await userEvent.click(comment.getByRole('button', { name: 'Like' }))
  expect(likes()).toBe('1')
  expect(await screen.findByText(/Your changes have been reverted/)).toBeTruthy()
  expect(likes()).toBe('0')
})

test('a like of a comment that is taken back while nobody knows what became of it is none, without a word', async () => {
  const { tenant, find } = open()
  const comment = await find('By Dmitri')
  const { comments } = tenant.data.posts.find(({ id }) => id === POST)!
  const mend = cutLine(tenant, 'LikeComment')
  await userEvent.click(comment.getByRole('button', { name: 'Like' }))
  await userEvent.click(comment.getByRole('button', { name: 'Like', pressed: true }))
  // The tenant has the first like, although the member has withdrawn it here. The withdrawal can
  // only show there once the line is mended.
  expect(comments[0]!.likedBy).toEqual([1])
  mend()
  await waitFor(() => expect(comments[0]!.likedBy).toEqual([]), { timeout: 5000 })
  await waitFor(() => expect(comment.getByRole('button', { name: /^Likes/ }).textContent).toBe('0'))
  expect(screen.queryByRole('alert')).toBeNull()
})

test('a comment stays liked when its author changes it, even before the thread has come', async () => {
  const tenant = createTenant()
  const { comments } = tenant.data.posts.find(({ id }) => id === POST)!
  // Both are by member 4 and already liked by member 1, so the hearts must come out pressed
  // without any click.
  const [ferry, pier] = ['Ferry', 'Pier'].map((text, place) =>
    createComment({ id: 901 + place, userId: 4, likedBy: [1], createdTimestamp: 901 + place }, text),
  ) as [Comment, Comment]
  // Changes the array in place, because `comments` is the very one that the post holds.
  comments.splice(0, comments.length, ferry, pier)
  const change = async (comment: Comment, body: string) => {
    const content = { id: comment.id, body, attachments: [] }
    const query = 'mutation ($input: UpdateCommentInput!) { publishPostComment(input: $input) { id } }'
    // Runs as the comment's author, not as the member who is looking at the post.
    await tenant.execute({ query, variables: { input: { commentId: comment.id, content } } }, comment.userId)
  }
  const expectLiked = async (...bodies: string[]) => {
    for (const body of bodies) await screen.findByText(body)
    expect(screen.getAllByRole('button', { name: 'Like', pressed: true })).toHaveLength(bodies.length)
  }
  // Holds back the thread until `arrive` is called, so that the first change overtakes it.
  const arrive = answerLate(tenant, 'GetPostCommentsPaginated')
  renderWithTenant(<PostDetailsComponent postId={POST} />, { tenant })
  // The change is announced by an event. Without waiting for the subscription, it could go out
  // before anybody listens.
  await expect.poll(() => tenant.events.count('postCommentPublished')).toBe(1)
  await change(ferry, 'Ferries')
  arrive()
  await expectLiked('Ferries', 'Pier')
  await change(pier, 'Piers')
  await expectLiked('Ferries', 'Piers')
})

test('authors delete their comments, whose replies stay, and change no others', async () => {
  // Member 4 is Dmitri, which makes 901 the member's own comment and Eva's a foreign one.
  const { tenant, find } = open({ userId: 4 })
  const comment = await find('By Dmitri')
  expect((await find('By Eva')).queryByRole('button', { name: 'More' })).toBe(null)
  await userEvent.click(comment.getByRole('button', { name: 'Load replies' }))
  await find('By Ben')

  // Only the first attempt is refused. The second `confirm` finds the dialog still open and goes
  // through.
  tenant.reply('DeletePostComment', { error: 'Not now', times: 1 })
  await userEvent.click(comment.getAllByRole('button', { name: 'More' })[0]!)
  await userEvent.click(await screen.findByRole('menuitem', { name: 'Delete comment' }))
  const confirm = async () =>
    userEvent.click(within(await screen.findByRole('dialog')).getByRole('button', { name: 'Delete comment' }))
  await confirm()
  expect(await screen.findByRole('alert')).toHaveProperty('textContent', 'Not now')
  await confirm()
  const notice = await screen.findByText('This comment has been deleted')
  // The focus must land on the comment that is left in place of the deleted one, and may do so a
  // moment after the notice appears.
  await waitFor(() => expect(document.activeElement).toBe(notice.closest('article')))
  expect(screen.queryByText('By Dmitri')).toBe(null)
  expect(screen.getByText('By Ben')).toBeTruthy()
})

// The same reply reaches the client twice, in the page and as news. Either order must end with a
// count of 2, not 3, and with Ben's older reply still within reach.
test.each(['page', 'news'])(
  'a reply comes while the thread is read again, the %s first: the others can be read, too',
  async (first) => {
    const { tenant, sent, find } = open()
    const { comments } = tenant.data.posts.find(({ id }) => id === POST)!
    const comment = await find('By Dmitri')
    // As a draft it is no reply yet; `publish` sends it out later, at the moment each order needs.
    const answer = createComment(
      { id: 904, userId: 5, parentId: 901, createdTimestamp: 904, draft: true },
      'Eva’s answer',
    )
    comments.push(answer)
    const publish = () => {
      const variables = { input: { commentId: answer.id, content: answer.content } }
      const query = 'mutation ($input: UpdateCommentInput!) { publishPostComment(input: $input) { id } }'
      return tenant.execute({ query, variables }, answer.userId)
    }
    const comeBack = () => fireEvent(document, new Event('visibilitychange'))
    if (first === 'page') {
      // Swallows the event, so that the page alone brings the new reply.
      const told = vi.spyOn(tenant.events, 'publish').mockReturnValue()
      await publish()
      comeBack()
      await comment.findByRole('button', { name: 'Comment: 2' })
      // The call has to be picked out before `mockRestore`, which forgets the recorded calls. Only
      // after that does `publish` deliver again.
      const news = told.mock.calls.find(([field]) => field === 'postCommentPublished')!
      told.mockRestore()
      tenant.events.publish(...news)
    } else {
      const arrive = answerLate(tenant, 'GetPostCommentsPaginated')
      const before = sent.length
      comeBack()
      // Makes sure that a request is out before the reply is published, so its held answer comes
      // after the news.
      await expect.poll(() => sent.length).toBeGreaterThan(before)
      await publish()
      await find('Eva’s answer')
      arrive()
    }
    await find('Eva’s answer')
    await userEvent.click(comment.getByRole('button', { name: 'Load more replies' }))
    await find('By Ben')
    // With Ben's and Eva's replies both there, nothing may offer to load more.
    expect(comment.queryByRole('button', { name: /^Load/ })).toBeNull()
    expect(comment.getByRole('button', { name: 'Comment: 2' })).toBeTruthy()
  },
)

// The last column is the number of notices: an archived post shows none.
test.each([
  ['archived', { archived: true }, 0],
  ['closed for comments', { prohibitComments: true }, 1],
])('nobody answers a post that is %s', async (_, state, notices) => {
  const { find } = open(state)
  expect((await find('By Dmitri')).queryByRole('button', { name: /Reply/ })).toBe(null)
  expect(screen.queryByRole('textbox', { name: /comment/ })).toBe(null)
  expect(screen.queryAllByText('Comments are turned off')).toHaveLength(notices)
})

test('the address of a film stays in its sentence, and the player follows the text of the comment', async () => {
  const { tenant, find } = open()
  const [comment] = tenant.data.posts.find(({ id }) => id === POST)!.comments
  comment!.content.body = '<p>Look at https://youtu.be/abc first, or <a href="https://youtu.be/abc">here</a></p>'
  const text = await find('here')
  expect(text.getByRole('link', { name: /youtu.be/ }).closest('p')!.textContent).toMatch(/^Look at .*abc.* or here$/)
  // A list with a single null means exactly one player, though the address occurs twice, and that
  // it stands outside any paragraph.
  expect(text.getAllByTitle('YouTube Video').map((player) => player.closest('p'))).toEqual([null])
})

test('a file that is pasted before the editor has come goes along', async () => {
  open()
  const field = await screen.findByRole('textbox', { name: /comment/ })
  field.focus()
  // The paste follows the focus at once, without waiting for the editor. The file must still turn
  // up, for which the next line allows up to ten seconds.
  fireEvent.paste(field, { clipboardData: { files: [new File(['6:40'], 'times.txt')], getData: () => '' } })
  expect(await screen.findByText('times.txt', {}, { timeout: 10_000 })).toBeTruthy()
})
