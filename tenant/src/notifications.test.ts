import { expect, test, vi } from 'vitest'
import type { Notification } from './data/notifications'
import { typeOf } from './resolvers/forms/forms'
import { createTenant } from './tenant'

const [ADA, BEN, CHIARA, DMITRI, EVA] = [1, 2, 3, 4, 5] as const
const names = ['', 'Ada', 'Ben', 'Chiara', 'Dmitri', 'Eva']

/** Five members in a room that Ben owns and Dmitri follows, with a post by Ada and a comment by Chiara. */
function openTenant() {
  const tenant = createTenant()
  const { data, events } = tenant
  const room = data.rooms[0]!
  Object.assign(room, { memberIds: [ADA, BEN, CHIARA, DMITRI, EVA], ownerIds: [BEN] })
  for (const each of [room, ...room.folders]) each.subscriberIds = [DMITRI]
  const post = data.posts.find(({ id }) => id === 1)!
  Object.assign(post, { userId: ADA, subscriberIds: [DMITRI], views: [] })
  const [comment] = post.comments
  comment!.userId = CHIARA
  data.notifications = []

  async function run(userId: number, mutation: string, content?: object) {
    const query = `mutation ${content ? '($content: JSON)' : ''} { result: ${mutation} }`
    const answer = await tenant.execute({ query, variables: { content } }, userId)
    const { data, errors } = answer as { data: { result: { id: number } }; errors?: { message: string }[] }
    if (errors) throw new Error(errors[0]!.message)
    return data.result.id
  }
  async function publish(userId: number, content: object, more = '') {
    const postId = await run(userId, 'createPostDraft(input: { folderId: 1 content: $content }) { id }', content)
    return run(userId, `publishPost(input: { postId: ${postId} ${more} }) { id }`)
  }
  async function write(userId: number, body: string, { parentId = 0, notifyPolicy = 'standard' } = {}) {
    const draft = `{ postId: 1 parentId: ${parentId} content: $content }`
    const commentId = await run(userId, `createPostCommentDraft(input: ${draft}) { id }`, { body })
    return run(userId, `publishPostComment(input: { commentId: ${commentId} notifyPolicy: "${notifyPolicy}" }) { id }`)
  }
  /** Who has been told of what, by name. */
  const told = () =>
    Object.fromEntries(data.notifications.map(({ memberId, type }: Notification) => [names[memberId], type]))
  const settingsOf = (userId: number) => data.members.find(({ id }) => id === userId)!.notificationSettings
  return { tenant, events, data, post, comment: comment!, run, publish, write, told, settingsOf }
}
type Setting = ReturnType<typeof openTenant>

const followed = { Dmitri: 'subscribed_folder' }
const answered = { Ada: 'replied_to_post', Dmitri: 'following_post' }

test.each<[string, (setting: Setting) => unknown, object]>([
  ['a post that mentions Ada', ({ publish }) => publish(BEN, { mentions: '1' }), { ...followed, Ada: 'mentioned' }],
  [
    'a post for the whole room',
    ({ publish }) => publish(BEN, {}, 'notifyPolicy: "allMembers"'),
    {
      ...followed,
      ...{ Ada: 'loop_mention', Chiara: 'loop_mention', Eva: 'loop_mention' },
    },
  ],
  ['a silent post', ({ publish }) => publish(BEN, { mentions: '1' }, 'notifyPolicy: "silent"'), {}],
  ['a comment', ({ write }) => write(BEN, '<p>Hello ada, write to a@eva</p>'), answered],
  [
    'a comment that mentions Eva',
    ({ write }) => write(BEN, '<p>So,\t@eva, when?</p>'),
    { ...answered, Eva: 'mentioned' },
  ],
  [
    'an answer to Chiara',
    ({ write, comment }) => write(BEN, 'Yes', { parentId: comment.id }),
    {
      ...answered,
      Chiara: 'replied_to_comment',
    },
  ],
  [
    'a like of her comment, twice',
    async ({ run, comment, data }) => {
      for (const action of ['like', 'unlike', 'like'])
        await run(BEN, `${action}Comment(commentId: ${comment.id}) { id }`)
      expect(data.notifications).toHaveLength(1)
    },
    { Chiara: 'like' },
  ],
  ['a like of an own post', ({ run }) => run(ADA, 'likePost(postId: 1) { id }'), {}],
])('%s is told to those whom it is for', async (_, act, expected) => {
  const setting = openTenant()
  await act(setting)
  expect(setting.told()).toEqual(expected)
})

test('settings decide which notices come, and which of them at once, in the words of who reads them', async () => {
  const { publish, told, settingsOf, data, events } = openTenant()
  const tell = vi.spyOn(events, 'publish')
  const turnOff = (userId: number, name: string, ways: object) =>
    Object.assign(settingsOf(userId).detailSettings.find((each) => each.name === name)!, ways)
  turnOff(ADA, 'mentions', { push: false, email: false })
  turnOff(CHIARA, 'mentions', { push: false })
  turnOff(DMITRI, 'mentions', { push: false, email: false })
  await publish(BEN, { title: 'Fish & chips', mentions: '1,3,4,5' })
  expect(told()).toEqual({ Chiara: 'mentioned', Dmitri: 'subscribed_folder', Eva: 'mentioned' })
  const toasts = tell.mock.calls.filter(([field]) => field === 'notifyUser').map(([, toast]) => toast)
  const { id } = data.notifications[0]!
  expect(toasts).toMatchObject([
    { userId: DMITRI, title: 'Ben Okafor', body: 'has news in a room that you follow: Fish &amp; chips' },
    { userId: EVA, body: 'hat dich erwähnt: Fish &amp; chips', route: `/notifications/posts/${id}` },
  ])
})

test('a post that comes out later tells those whom its author has chosen by then', async () => {
  const { run, told, data } = openTenant()
  const postId = await run(BEN, 'createPostDraft(input: { folderId: 1 }) { id }')
  const plan = `postId: ${postId} scheduledTime: 1 notifyPolicy: "allMembers"`
  await run(BEN, `updatePostDraft(input: { ${plan} }) { id }`)
  expect(told()).toEqual({})
  await run(BEN, 'likePost(postId: 1) { id }') // whatever somebody asks for
  expect(told()).toEqual({
    Ada: 'loop_mention',
    Chiara: 'loop_mention',
    Dmitri: 'subscribed_folder',
    Eva: 'loop_mention',
  })
  expect(data.notifications[0]).toMatchObject({ id: 1, type: 'like' })
})

test('those who have not read a post, or have given an answer, are told again', async () => {
  const { run, told, post, data } = openTenant()
  post.views = [{ userId: EVA, timestamp: 1, sinceEdit: true }]
  await run(BEN, 'renotifyPostUsers(postId: 1)')
  expect(told()).toEqual({ Chiara: 'targeted', Dmitri: 'targeted' })
  await expect(run(EVA, 'renotifyPostUsers(postId: 1)')).rejects.toThrow('Only owners')

  const lesson = data.posts.find((each) => typeOf(data, each) === 'training')!
  Object.assign(lesson, { roomId: post.roomId, answers: { [CHIARA]: { response: 1 }, [EVA]: { response: 0 } } })
  data.notifications = []
  await run(BEN, `renotifyPostUsersWhoHaventResponded(postId: ${lesson.id})`)
  expect(told()).toEqual({ Ada: 'targeted', Dmitri: 'targeted' })
  data.notifications = []
  await run(BEN, `renotifyViewerInputUsers(postId: ${lesson.id} viewerInputValue: "1")`)
  expect(told()).toEqual({ Chiara: 'targeted' })
})
