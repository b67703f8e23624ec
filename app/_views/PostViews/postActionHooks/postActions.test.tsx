/*
 * Presses the actions of a post one by one and checks what the user reads, what is sent and where
 * the page ends up. The answers of the tenant can be refused, emptied, held back or lost, and much
 * of what follows is about telling a real refusal from a lost answer. Small components stand in
 * for the drawer, the list and the panes and print or record what they are told. The helpers
 * `press` and `confirm` do the clicking, the second one inside a dialog.
 */
import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useAskBeforeClosing, useModalContext } from 'kits/editor/modals/modalIndex'
import { useMessageBus } from 'kits/message-bus/MessageBus'
import { unpackFor } from 'kits/session-native/luggage'
import { packUnsavedWork } from 'kits/session-native/unsavedWork'
import type { ComponentType } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { answerLate } from 'tests/answerLate'
import { answerWith } from 'tests/answerWith'
import { changeUnanswered } from 'tests/changeUnanswered'
import { cutLine } from 'tests/cutLine'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeEach, expect, test, vi } from 'vitest'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { SplitPaneContextProvider, useSplitPaneContext } from '~/navigation/SplitPane'
import type { CommentWritingStore } from '../Comments/createCommentWriting'
import { useCommentWriting } from '../Comments/GlobalCommentContext'
import { PostConversation } from '../Comments/PostConversation'
import type { PostAction } from './PostAction'
import { usePostActionHookMenuItems } from './usePostActionHookMenuItems'

/**
 * Shared by the tests, so its calls are cleared before each: one that expects no drawer would
 * otherwise see that of an earlier test.
 */
const opened = vi.fn()
beforeEach(() => opened.mockClear())
/** What the drawer was asked for. */
function Drawer() {
  // Reports during rendering, so one message may be recorded more than once. The tests therefore
  // look at the last call or at none, and don't count them.
  const { message } = useMessageBus()
  if (message) opened(message.params)
  return null
}

/**
 * Takes the full set of actions and not the choice of one menu, so each has a button here. The
 * address given is the one that the mail to the author must go to.
 */
const Items = ({ post }: PostAction) =>
  Object.values(usePostActionHookMenuItems({ post, userEmail: 'ben@crew.example' })).map(({ id, label, onClick }) => (
    <button key={id} type="button" onClick={onClick}>
      {label}
    </button>
  ))

/** The first post with all its actions. */
function Post({ given }: { given?: Partial<SavedPost> }) {
  // `given` is laid over each new answer, so a field set there keeps its value even after an
  // action has changed it on the server.
  const { data } = usePost({ postId: 1 })
  if (!data || 'cached' in data) return null
  return (
    <PostContextProvider mode="view" savedPost={{ ...data, ...given }}>
      <Items post={{ ...data, ...given }} />
    </PostContextProvider>
  )
}

/**
 * A name given as a string has to match in full, so "Bookmark post" doesn't find "Un-Bookmark
 * post".
 */
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
/**
 * Searches within the dialog because the button on the page may have the same label. It expects
 * exactly one dialog to be open.
 */
const confirm = async (name: string) =>
  userEvent.click(await within(await screen.findByRole('dialog')).findByRole('button', { name }))
const isAsking = () => !!screen.queryByRole('dialog')

test.each<[label: string, operation: string, isConfirmed: boolean, done: string, undo: string]>([
  ['Bookmark post', 'BookmarkPost', false, 'Post bookmarked', 'Un-Bookmark post'],
  ['Feature post', 'FeaturePost', true, 'The post is featured now', 'Un-Feature post'],
  ['Archive post', 'ArchivePost', true, 'The post has been archived', 'Un-Archive post'],
  ['Enable comments', 'DisableComments', false, 'Post comments disabled', 'Enable comments'],
])(
  '"%s" tells of a refusal, and of its success only after the answer',
  async (label, operation, isConfirmed, done, undo) => {
    const tenant = createTenant()
    // The refusal holds until `relent` is called, so the same test can see the second try succeed.
    const relent = tenant.reply(operation, { error: 'Not today' })
    renderWithTenant(<Post />, { tenant })
    await press(label)
    if (isConfirmed) await confirm(label)
    expect(await screen.findByText(/Not today|An error occurred/)).toBeTruthy()
    expect(screen.queryByText(done)).toBeNull()
    // A question stays open after a refusal, which is why the second try confirms at once without
    // pressing the action again.
    expect(isAsking()).toBe(isConfirmed)

    relent()
    await (isConfirmed ? confirm(label) : press(label))
    expect(await screen.findByText(done)).toBeTruthy()
    await waitFor(() => expect(isAsking()).toBe(false))
    // The changed label shows that the post itself was updated, which the message alone wouldn't
    // prove.
    expect(await screen.findByRole('button', { name: undo })).toBeTruthy()
  },
)

test.each([
  ['Feature post', 'FeaturePost', 'The post is featured now'],
  ['Archive post', 'ArchivePost', 'The post has been archived'],
])('"%s" counts as refused where the server answers without the post', async (label, operation, done) => {
  const tenant = createTenant()
  // Kept because `answerWith` changes how the tenant executes requests. It is put back below so
  // that the second try gets a proper answer.
  const { execute } = tenant
  answerWith(tenant, operation, null)
  renderWithTenant(<Post />, { tenant })
  await press(label)
  await confirm(label)
  expect(await screen.findByText('The server has refused this change')).toBeTruthy()
  expect(screen.queryByText(done)).toBeNull()
  tenant.execute = execute
  await confirm(label)
  expect(await screen.findByText(done)).toBeTruthy()
})

/** Tells whether the list beside the post is to load anew. */
const List = () => (useSplitPaneContext().shouldRefetchList ? 'out of date' : 'up to date')

test('who can’t reach the server to feature a post reads so once: the list is left alone until there is an answer', async () => {
  const tenant = createTenant()
  const mend = cutLine(tenant, 'FeaturePost')
  renderWithTenant(
    <SplitPaneContextProvider>
      <Post />
      <List />
    </SplitPaneContextProvider>,
    { tenant },
  )
  await press('Feature post')
  await confirm('Feature post')
  await screen.findByText(/can’t be reached/)
  // Without an answer nobody knows yet whether the post was changed, so the list isn't told to
  // load anew.
  expect(screen.getByText(/up to date$/)).toBeTruthy()
  tenant.data.posts.find(({ id }) => id === 1)!.featured = false // it had not arrived
  mend()
  answerWith(tenant, 'FeaturePost', null)
  await confirm('Feature post')
  await screen.findByText(/has refused/)
  // A refusal is an answer, and from then on the list does count as out of date.
  expect(screen.getByText(/out of date$/)).toBeTruthy()
})

test.each([
  ['BookmarkPost', 'Bookmark post', 'Post bookmarked', 'Un-Bookmark post', 'Bookmark removed'],
  ['FeaturePost', 'Feature post', 'The post is featured now', 'Un-Feature post', 'The post is no longer featured'],
  ['ArchivePost', 'Archive post', 'The post has been archived', 'Un-Archive post', 'The post has been restored'],
])('a lost answer to %s or its opposite is no failure once the server can be asked', async (...given) => {
  const [operation, on, toldOn, off, toldOff] = given
  const tenant = createTenant()
  const { sent } = renderWithTenant(
    <SplitPaneContextProvider>
      <Post />
      <List />
    </SplitPaneContextProvider>,
    { tenant },
  )
  // The rounds build on each other: on, off and on again, each starting from the state the last
  // one left. The opposite operation is named by its prefix, so FeaturePost becomes UnFeaturePost.
  for (const [name, label, told, next, isDown] of [
    [operation, on, toldOn, off, false],
    [`Un${operation}`, off, toldOff, on, true],
    [operation, on, toldOn, off, true],
  ] as const) {
    // Marks where this round begins among the requests. Exactly one change may follow: finding out
    // how it went must not send it a second time.
    const before = sent.length
    await changeUnanswered(tenant, name, isDown, async () => {
      await press(label)
      // Not each action asks first. Where there is a dialog, its last button is the one that
      // confirms, whatever its label.
      const question = screen.queryByRole('dialog')
      if (question) await userEvent.click((await within(question).findAllByRole('button')).at(-1)!)
    })
    await screen.findByText(told)
    await screen.findByRole('button', { name: next })
    await waitFor(() => expect([isAsking(), screen.queryByText(/can’t be reached/)]).toEqual([false, null]))
    expect(screen.getByText(/out of date$/)).toBeTruthy()
    expect(sent.slice(before).filter((each) => name in each)).toHaveLength(1)
  }
})

test('who has gone on since reads which post was archived, and stays where they are', async () => {
  const tenant = createTenant()
  const { history } = renderWithTenant(<Post />, { tenant })
  act(() => history.push('/posts/1'))
  const mend = cutLine(tenant, 'ArchivePost')
  await press('Archive post')
  await confirm('Archive post')
  await screen.findByText(/can’t be reached/)
  // Closes the question while the outcome is still open. The check goes on without it and reports
  // later.
  await confirm('Cancel')
  act(() => history.push('/rooms/1')) // ends like the post’s
  mend()
  await screen.findByText('The post has been archived')
  // The message has to name the post, since the reader is no longer on its page.
  expect(screen.getByText('Winter timetable')).toBeTruthy()
  // The path ends in 1 like that of the post, and `pathWithoutPost` would make /rooms of it. The
  // page may therefore be left only if it still shows the post.
  expect(history.location.pathname).toBe('/rooms/1')
})

test('a bookmark that was in doubt isn’t told once it has been taken back', async () => {
  const tenant = createTenant()
  const { client, sent } = renderWithTenant(<Post />, { tenant })
  const mend = cutLine(tenant, 'BookmarkPost')
  await press('Bookmark post')
  await screen.findByText(/can’t be reached/)
  mend()
  // Reads the post again once the line is back, so the button offers to take the bookmark away
  // although its answer was lost.
  await act(async () => void (await client.refetchQueries({ include: ['GetPost'] })))
  const reads = () => sent.filter((operation) => 'GetPost' in operation).length
  const before = reads()
  // Holds the next reading of the post, so that the bookmark can be taken back while the check is
  // under way.
  const arrive = answerLate(tenant, 'GetPost')
  await waitFor(() => expect(reads()).toBe(before + 1), { timeout: 5000 })
  await press('Un-Bookmark post')
  await screen.findByText('Bookmark removed')
  arrive()
  // Waits for one more reading after the late answer. Only then does the missing message below
  // mean anything, as before it might just not have come yet.
  await waitFor(() => expect(reads()).toBe(before + 2))
  expect(screen.queryByText('Post bookmarked')).toBeNull()
})

// In the first path only the last 1 goes: the room has the same id as the post. The second shows
// another post, and cutting the 1 there would give /rooms/posts/5.
test.each([
  ['/rooms/1/posts/1?folder=2', '/rooms/1/posts?folder=2'],
  ['/rooms/1/posts/5', '/rooms/1/posts/5'],
])('an archived post is left for its list: %s → %s', async (from, to) => {
  const { history } = renderWithTenant(<Post />)
  act(() => history.push(from))
  await press('Archive post')
  await confirm('Archive post')
  await screen.findByText('The post has been archived')
  expect(`${history.location.pathname}${history.location.search}`).toBe(to)
})

test('a post is deleted only when the server says so, of a recurring event all posts too', async () => {
  const tenant = createTenant()
  // Refuses twice and then gives way, so the third confirmation goes through.
  tenant.reply('DeletePost', { error: 'Not today', times: 2 })
  const appSettings = { recurring_events_settings: { enabled: true } }
  const recurring = { isRecurring: true } as SavedPost['recurring']
  const { sent } = renderWithTenant(<Post given={{ recurring }} />, { tenant, appSettings })
  await press('Delete post')
  await confirm('Delete only this event')
  expect(await screen.findByText('Not today')).toBeTruthy()
  await confirm('Delete all')
  // Each entry of `sent` is keyed by its operation, so this gathers the variables of the deletions
  // and passes over other requests.
  const deletions = () => sent.flatMap(({ DeletePost }) => DeletePost ?? [])
  // Awaited before the message is looked for, because the text of the first refusal may still be
  // on the screen.
  await waitFor(() => expect(deletions()).toHaveLength(2))
  expect(await screen.findByText('Not today')).toBeTruthy()
  expect(isAsking()).toBe(true)
  await confirm('Delete all')
  await waitFor(() => expect(isAsking()).toBe(false))
  // The flag follows the button pressed: false for the single event, true for both tries with all
  // of them.
  expect(deletions()).toMatchObject([
    { postId: 1, isRecurringTemplateSaveType: false },
    { postId: 1, isRecurringTemplateSaveType: true },
    { postId: 1, isRecurringTemplateSaveType: true },
  ])
})

/**
 * Hands the store out of the tree, so the test can write below the post and read the text back
 * without an editor.
 */
function Writing({ onDrawn }: { onDrawn: (writing: CommentWritingStore) => void }) {
  onDrawn(useCommentWriting())
  return null
}

test.each([
  ['goes with it, though the answer gets lost', false, ''],
  ['stays where the member may have gone on with it since', true, '<p>Words</p>'],
])('what is written below a post that its writer deletes %s', async (_, isDown, kept) => {
  const tenant = createTenant()
  // Assigned while the tree is drawn, hence the `!`. Pressing the button waits for the post, so
  // the store is there by the time it is used.
  let writing!: CommentWritingStore
  renderWithTenant(
    <PostConversation postId={1} access="open">
      <Writing
        onDrawn={(store) => {
          writing = store
        }}
      />
      <Post />
    </PostConversation>,
    { tenant },
  )
  await press('Delete post')
  // Written after the question has opened and before it is confirmed, so the words already exist
  // when the deletion is sent.
  act(() => writing.change(writing.get().key, { body: '<p>Words</p>' }))
  await changeUnanswered(tenant, 'DeletePost', isDown, () => confirm('Delete post'))
  await waitFor(() => expect(isAsking()).toBe(false))
  expect(writing.get().content.body ?? '').toBe(kept)
})

/** Tells what a phone shows. */
const Panes = () => (useSplitPaneContext().showDetails ? 'a post' : 'the list')

test('a post is deleted late: on a phone, the one that is open by then stays', async () => {
  const tenant = createTenant()
  const screens = (
    <SplitPaneContextProvider showDetails>
      <Post />
      <Panes />
    </SplitPaneContextProvider>
  )
  const { history } = renderWithTenant(screens, { tenant })
  act(() => history.push('/posts/1'))
  // Holds the answer back until `answer` is called, which leaves time to open another post in
  // between.
  const answer = tenant.hold('DeletePost')
  await press('Delete post')
  await confirm('Delete post')
  act(() => history.push('/posts/2'))
  answer()
  // The dialog closes once the deletion has been dealt with, so the panes are read after its
  // effects and not before.
  await waitFor(() => expect(isAsking()).toBe(false))
  expect(screen.getByText(/a post$/)).toBeTruthy()
})

const always = () => true
/** A post with something unsaved below it. */
function PostWithComment() {
  useAskBeforeClosing({ message: 'Drop your comment?', when: always })
  return <Post />
}

/** Shows the post in a dialog over another one. */
function Viewer({ given, Body = Post }: { given?: Partial<SavedPost>; Body?: ComponentType }) {
  // Opens one dialog above another, so a test can tell whether both make way or just the upper
  // one.
  const { openModal } = useModalContext()
  const open = () => {
    openModal(undefined, { title: 'Below' }, {}, () => null)
    openModal(undefined, { title: 'Viewer' }, { given }, Body)
  }
  return (
    <button type="button" onClick={open}>
      Open
    </button>
  )
}
/**
 * Counts hidden headings too, since a dialog covered by another may be hidden from the
 * accessibility tree.
 */
const titles = () => screen.queryAllByRole('heading', { hidden: true }).map(({ textContent }) => textContent)

// The title is stored as "Soup &amp; bread" and has to reach the drawer as "RE: Soup & bread". A
// message to the author also carries a text that ends with the path of the post, and names the
// author as its recipient.
test.each<[label: string, request: object]>([
  [
    'Message the author',
    {
      type: 'Private',
      preFilledPost: {
        privatePostRecipients: [{ id: 2, displayName: 'Ben Okafor' }],
        content: { title: 'RE: Soup & bread', form: { body: { value: expect.stringMatching(/^In .*\/posts\/1$/) } } },
      },
    },
  ],
  ['Share post', { type: 'Private', preFilledPost: { content: { title: 'RE: Soup & bread' } } }],
  ['Clone post', { type: 'Regular', preFilledPost: { draft: true, content: { form: { body: { name: 'body' } } } } }],
])('"%s" opens the drawer, and all dialogs make way for it', async (label, drawerProps) => {
  const content = { title: 'Soup &amp; bread' } as SavedPost['content']
  renderWithTenant(
    <>
      <Drawer />
      <Viewer given={{ content }} />
    </>,
  )
  await press('Open')
  await press(label)
  await waitFor(() => expect(titles()).toEqual([]))
  // Compares only the fields that a row lists, so the drawer may get more than these.
  expect(opened.mock.lastCall).toMatchObject([{ open: true, type: 'addPost', drawerProps }])
})

test('what is unsaved in the dialog is asked about before it makes way', async () => {
  renderWithTenant(<Viewer Body={PostWithComment} />)
  await press('Open')
  await press('Share post')
  expect(await screen.findByText('Drop your comment?')).toBeTruthy()
  // The lower dialog has closed already. The viewer remains beneath the question until that is
  // answered.
  expect(titles()).toEqual(['Viewer', 'Unsaved Content'])
  await press('Confirm')
  await waitFor(() => expect(titles()).toEqual([]))
})

test('a copy that the server refuses opens nothing, and the page is free again', async () => {
  const tenant = createTenant()
  tenant.reply('ClonePost', { error: 'Not today' })
  renderWithTenant(
    <>
      <Drawer />
      <Post />
    </>,
    { tenant },
  )
  await press('Clone post')
  expect(await screen.findByText('Not today')).toBeTruthy()
  // The notice of the copying has to go after a refusal too, and may outlast the message by a
  // moment.
  await waitFor(() => expect(screen.queryByText('Copying the post...')).toBeNull())
  expect(opened).not.toHaveBeenCalled()
})

test('a mail to the author names the post as it is read', async () => {
  // Replaced so that no window opens and the address can be read from the call.
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  renderWithTenant(<Post given={{ content: { title: 'Q&amp;A day' } as SavedPost['content'] }} />)
  await press('Email the author')
  // "Q&amp;A day" is decoded first and then encoded for the address: "&" becomes %26 and the space
  // %20. Left as it is, the "&" would begin another field of the mail.
  expect(open.mock.lastCall?.[0]).toBe('mailto:ben@crew.example?subject=Re:%20Q%26A%20day')
})

test('the words of a report outlast the end of the session', async () => {
  unpackFor(1, () => '/')
  const { unmount } = renderWithTenant(<Post />)
  await press('Report post')
  await userEvent.type(await screen.findByRole('textbox'), 'Spam')
  expect(packUnsavedWork()).toBe(true)
  // Takes the form and its state away, so the words found after the next render can only come from
  // what was packed.
  unmount()
  renderWithTenant(<Post />)
  await press('Report post')
  expect((await screen.findByRole<HTMLTextAreaElement>('textbox')).value).toBe('Spam')
})

test('a report that is refused stays with its text for another try', async () => {
  const tenant = createTenant()
  tenant.reply('CreateUGCReport', { error: 'Not today', times: 1 })
  const { sent } = renderWithTenant(<Post />, { tenant })
  await press('Report post')
  await userEvent.type(await screen.findByRole('textbox'), 'Spam')
  await confirm('Submit')
  expect(await screen.findByText('Not today')).toBeTruthy()
  // Nothing is typed between the two tries, so the second one sends what the form has kept.
  await confirm('Submit')
  expect(await screen.findByText('Your report has been submitted')).toBeTruthy()
  await waitFor(() => expect(isAsking()).toBe(false))
  const input = { reportType: 'post', roomId: 1, postId: 1, reportedUserId: 2, description: 'Spam' }
  // Compares the whole request, so a field too many would fail as well. The user reported is the
  // author of the post, not the one who reports.
  expect(sent.at(-1)).toEqual({ CreateUGCReport: { input } })
})
