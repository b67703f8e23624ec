/*
 * Plays through writing, publishing, scheduling, keeping and discarding posts in the right drawer,
 * against a tenant that lives in memory. A test opens the drawer with `newPost` or `open`, acts as
 * a member would, and then looks at the screen, the path and the tenant's data. Changes made
 * straight to that data stand for what happens on other devices. Replies that are refused, held
 * back or lost show how the drawer copes with a bad connection. `tenant` and `drawers` are shared
 * by the helpers: the first is made anew before each test, the second is set whenever `Reader`
 * renders.
 */
import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { peek, unpackFor } from 'kits/session-native/luggage'
import { pack } from 'kits/session-native/packing'
import { formOf } from 'tenant/src/data/forms'
import { createTenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { loseAnswer } from 'tests/loseAnswer'
import { publishPost } from 'tests/publishPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { editOf, nameDrawerPost } from '~/_components/Post/PostContext/unsentPost'
import { BlurContextProvider } from '~/navigation/BlurContext'
import { DrawerContextProvider, type ToggleRequest, useDrawerContext } from '~/navigation/DrawerContext'
import { RightDrawer } from '~/navigation/RightDrawer'
import { SplitPaneContextProvider } from '~/navigation/SplitPane'

let tenant: ReturnType<typeof createTenant>
let drawers: NonNullable<ReturnType<typeof useDrawerContext>>
/**
 * Brings the drawer context out of the React tree, so that tests can call it and read it. It is
 * assigned on each render, therefore read `drawers.isRightDrawerOpen` anew instead of keeping a
 * copy.
 */
const Reader = () => {
  drawers = useDrawerContext()!
  return null
}
// all that is loaded while these tests go on
const parts = () => [import('./DraftPost'), import('~/_components/Wysiwyg'), import('kits/content/parseStoredHTML')]
// Loaded ahead with a minute to spare, so that the first test doesn't spend its own time on the
// imports.
beforeAll(() => Promise.all(parts()), 60_000)
beforeEach(() => {
  tenant = createTenant()
  unpackFor(1, () => '/')
})

/**
 * Renders the providers around the drawer and opens it at once. `toggleRightDrawer` returns a
 * handler, hence the second pair of parentheses. `countOf` goes through `sent` at each call, so it
 * can be asked again later in a test.
 */
function open(request: ToggleRequest) {
  const drawn = renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <SplitPaneContextProvider>
          <Reader />
          <RightDrawer />
        </SplitPaneContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>,
    { tenant },
  )
  act(() => drawers.toggleRightDrawer({ open: true, ...request })())
  const countOf = (name: string) => drawn.sent.filter((operation) => name in operation).length
  return { ...drawn, countOf }
}
const newPost = (drawerProps: object) => open({ type: 'addPost', drawerProps })
/**
 * The newest draft of member 1 that isn't deleted. The tenant has such drafts from the start, so a
 * test that waits for a new one has to look at its title or id, not just at whether there is one.
 */
const draft = () => tenant.data.posts.findLast((post) => post.draft && !post.deleted && post.userId === 1)!
/**
 * Throws at once if no button, or more than one, has this name. Where a button has yet to appear,
 * wait for it with `findByRole` first.
 */
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))
const titleField = () => screen.findByRole<HTMLInputElement>('textbox', { name: /^Title/ })

const toBen = { type: 'Private', preFilledPost: { privatePostRecipients: [{ id: 2, displayName: 'Ben' }] } }

test('one click sends a private post with its last words, and the drawer closes without a question', async () => {
  const { history, countOf } = newPost(toBen)
  expect((await screen.findByRole('tab', { selected: true })).textContent).toBe('private')
  await userEvent.type(await titleField(), 'Fresh bread')
  await press('Publish')
  await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
  // New posts are added at the end of the list, which is why many tests look at the last one.
  const post = tenant.data.posts.at(-1)!
  expect(post).toMatchObject({ draft: false, content: { title: 'Fresh bread' }, recipientIds: [2] })
  expect(history.location.pathname).toBe(`/private_posts/${post.id}`)
  // Publishing right after the last key has to create the draft with these words already in it:
  // one creation, and no update to bring them in later.
  expect([countOf('CreatePrivatePostDraft'), countOf('UpdatePrivatePostDraft')], 'no second draft').toEqual([1, 0])
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('what keeps a post from being published is told, at its field or in a notice, and nothing stays in the way', async () => {
  newPost(toBen)
  const field = await titleField()
  await press('Publish')
  expect(await screen.findByText('Title is required')).toBeTruthy()

  await waitFor(() => expect(screen.queryByText('Publishing...')).toBeNull()) // until then no keys are taken
  await userEvent.type(field, 'Soup')
  // Refused by the server for one field, so the message belongs at that field. With `times: 1` the
  // tenant answers normally after that.
  tenant.reply('PublishPrivatePost', { error: 'Invalid', fields: { title: 'No soup today' }, times: 1 })
  await press('Publish')
  expect(await screen.findByText('No soup today')).toBeTruthy()

  // Neither refusal has a field to stand at: the first names one that the form doesn't show, the
  // second names none. Both have to end in the general notice.
  for (const refusal of [{ error: 'Invalid', fields: { elsewhere: 'Hidden' } }, { error: 'Out of order' }]) {
    tenant.reply('PublishPrivatePost', { ...refusal, times: 1 })
    await press('Publish')
    const notice = await screen.findByText('Error publishing post.')
    await waitFor(() => expect(screen.queryByText('Publishing...')).toBeNull())
    await userEvent.click(within(notice.closest<HTMLElement>('[role=alert]')!).getByRole('button'))
    // The notice has to be gone before the next round, or that round would find the old one and
    // pass without a new one.
    await waitFor(() => expect(screen.queryByText('Error publishing post.')).toBeNull())
  }
  expect(drawers.isRightDrawerOpen).toBe(true)
  await press('Publish')
  await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
})

test('a post is published with the choice whom to notify', async () => {
  const { sent } = newPost({ preFilledPost: { room: { id: 9 }, content: { title: 'Soup' } } })
  await userEvent.click(await screen.findByRole('radio', { name: /all members/ }))
  await waitFor(() => expect(screen.getByRole('button', { name: 'Publish' })).toHaveProperty('disabled', false)) // no draft yet
  await press('Publish')
  await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
  // The choice travels with the publishing itself, so that operation is searched for its input.
  expect(sent.find((operation) => 'PublishPost' in operation)).toMatchObject({
    PublishPost: { input: { notifyPolicy: 'allMembers' } },
  })
})

/** A post whose author types a name and Enter. The answer to that comes as soon as it is let go. */
async function nameColleague(name: string) {
  newPost({ preFilledPost: { room: { id: 9 }, content: { title: 'Soup' } } })
  const field = await screen.findByRole<HTMLInputElement>('combobox', { name: 'Mention colleagues' })
  await screen.findByRole('button', { name: 'Schedule' }) // there is a draft
  // Held back before the first key is typed, so that no search can be answered early. The returned
  // function lets the answer go.
  const answer = tenant.hold('SearchWithPagination')
  await userEvent.type(field, `${name}{Enter}`)
  return { field, answer }
}

// `test.for` hands over each row as one array, where `test.each` would spread it into arguments.
// After the title, a row lists role and name of what is clicked, in this order.
test.for([
  ['published', ['button', 'Publish']],
  ['scheduled', ['button', 'Schedule'], ['menuitem', 'Schedule'], ['button', /Tomorrow morning/]],
  ['kept as a draft', ['button', 'Close'], ['button', 'Keep draft']],
] as const)(
  'a post is %s with the colleague whom Enter has named right before, however late the answer',
  async ([, ...presses]) => {
    const { answer } = await nameColleague('ben okafor')
    // Several elements may share a name, so the first is taken. The answer is let go only after
    // the last click: the drawer has to wait for it, or the mention would be missing from the
    // post.
    for (const [role, name] of presses) await userEvent.click((await screen.findAllByRole(role, { name }))[0]!)
    answer()
    await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
    expect(tenant.data.posts.at(-1)!.content.mentions).toMatchObject([{ user_id: 2 }])
  },
)

test('who names a colleague by what several are called finds these before the post goes out', async () => {
  // Now two members answer to "ben", so Enter alone can't settle who is meant. The third in the
  // list has the id 3, which is expected at the end.
  tenant.data.members[2]!.displayName = 'Ben Marlow'
  const { answer, field } = await nameColleague('ben')
  await press('Publish')
  await screen.findByText('Publishing...')
  answer()
  await userEvent.click(await screen.findByRole('option', { name: /Ben Marlow/ }))
  // Publishing has stopped: the focus is back in the field that needs a choice, and the post is
  // still a draft.
  expect([document.activeElement, draft().content.title]).toEqual([field, 'Soup'])
  await press('Publish')
  await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
  expect(tenant.data.posts.at(-1)!.content.mentions).toMatchObject([{ user_id: 3 }])
})

test('an event goes into its room only at a time that is free there, also over AppSync, where times travel as text', async () => {
  tenant.data.appSettings.graphql_settings!.useAppSync = true
  // Hours of one day in UTC, turned from milliseconds into the seconds that the form field holds.
  const date = (from: number, to: number) => ({
    start_datetime: Date.UTC(2030, 0, 7, from) / 1000,
    end_datetime: Date.UTC(2030, 0, 7, to) / 1000,
  })
  // Takes the room from 9 to 10. The event from 8 to 12 overlaps with that and is refused; the one
  // from 10 to 12 begins just as the first ends, and goes through.
  await publishPost(tenant, { roomId: 11, title: 'Stand-up', form: { event_datetime: date(9, 10) } })
  const event = (from: number, to: number) => ({
    preFilledPost: {
      filterEventRooms: true,
      room: { id: 11 },
      content: { title: 'Workshop', form: { event_datetime: { value: date(from, to) } } },
    },
  })
  const { history, countOf } = newPost(event(8, 12))
  const publish = async () => {
    await waitFor(() => expect(screen.getByRole('button', { name: 'Publish' }).hasAttribute('disabled')).toBe(false))
    await press('Publish')
  }
  await publish()
  expect(await screen.findByText('An event in this date/time range already exists')).toBeTruthy()
  // The clash is found before anything is published, so no such operation may have been sent.
  expect(countOf('PublishPost')).toBe(0)

  act(() => drawers.toggleRightDrawer({ open: true, type: 'addPost', drawerProps: event(10, 12) })())
  // The second event opens as another screen of the drawer. Without this wait, `publish` could
  // still press the button of the first.
  await waitFor(() => expect(drawers.rightDrawerScreen).toBe(2))
  await publish()
  await waitFor(() => expect(history.location.pathname).toBe(`/rooms/11/posts/${tenant.data.posts.at(-1)!.id}`))
})

test('a draft changes its kind only after a question, with all that was written, and stays if it can’t be deleted', async () => {
  newPost({ type: 'Regular', preFilledPost: { room: { id: 9 }, content: { title: 'Soup' } } })
  // `waitFor` tries again until the expectation holds, and then returns the draft. Its id is kept
  // to tell it from the one that replaces it later.
  const { id } = await waitFor(() => {
    expect(draft()?.content.title).toBe('Soup')
    return draft()
  })
  // `hidden` is needed while the dialog is open, since what lies behind it is then hidden from
  // queries by role.
  const tab = (name: string) => screen.getByRole('tab', { name, hidden: true })
  await waitFor(() => expect(tab('private').hasAttribute('disabled')).toBe(false))
  // Changing the kind deletes the old draft. If that is refused, the same draft and the same tab
  // have to remain, and the open dialog can be confirmed again.
  tenant.reply('DeletePost', { error: 'Not now', times: 1 })
  await userEvent.click(tab('private'))
  const confirm = await screen.findByRole('button', { name: 'Confirm' })
  await userEvent.click(confirm)
  expect(await screen.findByText('Not now')).toBeTruthy()
  expect([draft().id, tab('Post').ariaSelected]).toEqual([id, 'true'])

  await userEvent.click(confirm)
  await waitFor(() => expect(tab('private').ariaSelected).toBe('true'))
  expect((await titleField()).value).toBe('Soup')
  // The words are now in a draft with the form for private messages, while the old draft is marked
  // as deleted.
  await waitFor(() =>
    expect(draft()).toMatchObject({ formId: formOf('private_message').id, content: { title: 'Soup' } }),
  )
  expect(tenant.data.posts.find((post) => post.id === id)!.deleted).toBe(true)
})

test('a private post goes to pasted addresses, but not before a name that nobody was chosen for is out', async () => {
  newPost(toBen)
  await userEvent.type(await titleField(), 'Soup')
  // Enter makes an entry of the name though no member was chosen. It stays in the field like an
  // address, and is turned down only when the post is to go out.
  await userEvent.type(await screen.findByRole('combobox', { name: /^To/ }), 'Chiara{Enter}')
  await press('Publish')
  expect(await screen.findByText(/"Chiara" is neither a member nor an email address/)).toBeTruthy()
  expect(drawers.isRightDrawerOpen).toBe(true)
  await waitFor(() => expect(screen.queryByText('Publishing...')).toBeNull())

  await userEvent.click(
    within(screen.getByText('Chiara').closest<HTMLElement>('.MuiAutocomplete-tag')!).getByRole('button'),
  )
  await userEvent.click(screen.getByRole('combobox', { name: /^To/ }))
  // One paste with a comma has to become two recipients. Ben was there from the start and stays
  // the only member among them.
  await userEvent.paste('eva@example.org, finn@example.org')
  await press('Publish')
  await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
  expect(tenant.data.posts.at(-1)).toMatchObject({
    draft: false,
    recipientIds: [2],
    recipientEmails: ['eva@example.org', 'finn@example.org'],
  })
})

test.each(['Discard draft', 'Keep draft'])(
  'after "%s" a draft that was published elsewhere stays published, and the words written here go where they should',
  async (answer) => {
    const post = draft()
    const { title } = post.content
    const count = tenant.data.posts.length
    const { history } = open({ type: 'draftPost', drawerProps: { postId: post.id } })
    await userEvent.type(await titleField(), '!')
    // `post` is the tenant's own object, so this publishes it on the server while the drawer still
    // shows it as a draft.
    Object.assign(post, { draft: false })
    await press('Close')
    await userEvent.click(await screen.findByRole('button', { name: answer }))
    if (answer === 'Keep draft') await userEvent.click(await screen.findByRole('button', { name: 'Keep a new draft' }))
    await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
    expect(post).toMatchObject({ deleted: false, content: { title } })
    const isKept = answer === 'Keep draft'
    expect(!screen.queryByText(/You can delete it here/)).toBe(isKept)
    expect(history.location.pathname).toBe(isKept ? '/' : `/rooms/${post.roomId}/posts/${post.id}`)
    // Whatever was added after `count` was taken is new. Keeping makes one new draft with the
    // added "!", discarding makes none, and in both cases the published post keeps its old title.
    expect(tenant.data.posts.slice(count).map(({ draft, content }) => [draft, content.title])).toEqual(
      isKept ? [[true, `${title}!`]] : [],
    )
  },
)

test('where chapters of a film can’t be saved, their author doesn’t read that the draft could not', async () => {
  const film = tenant.data.posts.find(({ id }) => id === 801)!.content.attachments![0]!
  // The film is given to member 1, who writes the draft, so that its chapters can be edited from
  // there.
  tenant.data.films.get(film.id)!.userId = 1
  const post = draft()
  post.content.attachments = [film]
  open({ type: 'draftPost', drawerProps: { postId: post.id } })
  for (const name of ['Chapters', 'Edit chapters', 'Remove: Open sea', 'Confirm'])
    await userEvent.click(await screen.findByRole('button', { name }))
  await waitFor(() => expect(screen.queryByRole('dialog', { name: /chapter/ })).toBeNull())

  // Without `times` the refusal holds for the rest of the test, so scheduling and keeping the
  // draft both run into it.
  tenant.reply('UpdateChapters', { error: 'Not today' })
  const reason = 'The chapters of a film aren’t saved yet.'
  // `schedule` is declared further down. That works because this function runs only after the
  // whole module has been evaluated.
  await schedule()
  await within(await screen.findByRole('dialog', { name: /When/ })).findByText(reason)
  await userEvent.keyboard('{Escape}')
  await userEvent.click(screen.getAllByRole('button', { name: 'Close' })[0]!) // toasts have one, too
  await userEvent.click(await screen.findByRole('button', { name: 'Keep draft' }))
  await screen.findByText(reason)
  expect(screen.queryByText(/draft could not be saved/)).toBeNull()
})

test('who keeps a draft that was deleted gets another one, also where the server refuses to read the first', async () => {
  const post = draft()
  const count = tenant.data.posts.length
  open({ type: 'draftPost', drawerProps: { postId: post.id } })
  await titleField()
  // Deleted only after the drawer has loaded it. From here on reading it fails too, so the new
  // draft has to come from what the drawer still holds.
  Object.assign(post, { deleted: true })
  tenant.reply('GetPost', { error: 'This post has been deleted' })
  await press('Close')
  await userEvent.click(await screen.findByRole('button', { name: 'Keep draft' }))
  await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
  expect(tenant.data.posts.slice(count)).toMatchObject([{ draft: true, content: { title: post.content.title } }])
})

test('a draft opens as it is now on the server, and not at all while that can’t be read', async () => {
  const { id, content } = draft()
  // Only the first reading fails. The title changes before the second one, so the field shows
  // whether the retry really brought the current state of the draft.
  tenant.reply('GetPost', { error: 'Out of order', times: 1 })
  open({ type: 'draftPost', drawerProps: { postId: id } })
  expect(await screen.findByText('The draft could not be loaded.')).toBeTruthy()
  expect(screen.queryByRole('textbox')).toBeNull()
  content.title = 'Written elsewhere'
  await press('Try again')
  expect((await titleField()).value).toBe('Written elsewhere')
  // A draft opened from the server offers no tabs, thus no change of its kind.
  expect(screen.queryByRole('tab')).toBeNull()

  tenant.data.posts.find((post) => post.id === id)!.draft = false
  act(() => drawers.toggleRightDrawer({ open: true, type: 'draftPost', drawerProps: { postId: id } })())
  expect(await screen.findByText(/This is no longer a draft/)).toBeTruthy()
})

// Each row gives the title, the reply to reading the draft, and the place it had. Without a place
// the draft is a private one.
test.each([
  ['is gone', {}, undefined],
  ['can’t be read any more', { error: 'This post has been deleted' }, undefined],
  [
    'went with its room, and neither can be read',
    { error: 'No such post' },
    { room: { id: 999 }, folder: { id: 999 } },
  ],
])(
  'all that was written before the session ended stays on the screen, though its draft %s',
  async (_, reply, place) => {
    const { id } = Object.assign(draft(), { deleted: true })
    tenant.reply('GetPost', reply)
    const state = { content: { form: { body: { value: 'Leeks' } } } }
    const form = { id: tenant.data.appSettings.private_message_form_id }
    const content = { title: 'Soup', form: {} }
    const isPrivate = !place
    const start = { id, draft: true, isPrivate, form, content, ...place }
    // `start` is the draft as last read, and `state` holds only what was changed since. The title
    // is in `start` alone, so the field can say "Soup" only if both are put together, without the
    // server's help.
    pack([{ name: nameDrawerPost(), content: { postId: id, isPrivate, chosenEntities: {}, state, start } }])
    open({ type: 'draftPost', drawerProps: { postId: id } })
    expect((await titleField()).value).toBe('Soup')
    // The second look makes sure that the words also outlast a later change in the drawer context.
    act(() => drawers.toggleSidebar()())
    expect((await titleField()).value).toBe('Soup')
  },
)

test('whoever comes back to a draft that was published elsewhere is told so, also without new words', async () => {
  const { id, content } = Object.assign(draft(), { draft: false })
  const start = { id, draft: true, content }
  // With an empty `state` nothing new was written. The message has to come from the difference
  // between `start`, still a draft, and the server, where it no longer is one.
  pack([{ name: nameDrawerPost(), content: { postId: id, isPrivate: false, chosenEntities: {}, state: {}, start } }])
  open({ type: 'draftPost', drawerProps: { postId: id } })
  expect(await screen.findByText(/^Already out/)).toBeTruthy()
})

test('a draft that repeats becomes a series, whenever its rule was chosen', async () => {
  const recurring = { repeat: 'weekly', interval: 1, weekDays: 'MO', until: null, count: 2 }
  const times = { start_datetime: Date.UTC(2030, 0, 7, 12) / 1000, end_datetime: null, recurring }
  const content = { title: 'Choir', form: { event_datetime: { name: 'event_datetime', value: times } } }
  const query = 'mutation ($input: CreatePostInput!) { createPostDraft(input: $input) { id } }'
  // Made directly as member 1, so the rule is in the draft before the drawer opens and is never
  // touched there. Weekly with `count: 2` has to give two posts.
  await tenant.execute({ query, variables: { input: { folderId: 15, content } } }, 1)
  open({ type: 'draftPost', drawerProps: { postId: draft().id } })
  await titleField()
  await press('Publish')
  expect(await screen.findByText(/^Updating recurring event may take some time/)).toBeTruthy()
  await waitFor(() => expect(tenant.data.posts.filter((post) => post.content.title === 'Choir')).toHaveLength(2))
})

test('a draft follows its form, but keeps the words of a removed field until its author has been told', async () => {
  const form = tenant.data.forms.find(({ name }) => name === 'Inspection')!
  const ship = form.fields.find(({ name }) => name === 'ship')!
  // The form starts with an optional field and a copy of it under another id and name. The copy is
  // the one that disappears later.
  form.fields = [
    { ...ship, required: false },
    { ...ship, id: 9999, name: 'quay', label: { input: 'Quay' } },
  ]
  const query = 'mutation ($input: CreatePostInput!) { createPostDraft(input: $input) { id } }'
  await tenant.execute({ query, variables: { input: { folderId: 26, content: { title: 'Hull' } } } }, 1)
  const request = { type: 'draftPost', drawerProps: { postId: draft().id } } as const
  const { countOf } = open(request)
  const field = (name: string) => screen.findByRole<HTMLInputElement>('textbox', { name: new RegExp(`^${name}`) })
  await field('Quay')
  await press('Close')
  await userEvent.click(await screen.findByRole('button', { name: 'Keep draft' }))
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull())

  // Held back, so that the drawer opens with the form it knows from the first time, and "North" is
  // typed into a field that the newer form no longer has.
  const release = tenant.hold('GetForm')
  act(() => drawers.toggleRightDrawer({ open: true, ...request })())
  await userEvent.type(await field('Quay'), 'North')
  form.fields = [{ ...ship, required: false, label: { input: 'Vessel' } }]
  release()
  await field('Vessel')
  expect((await field('Quay')).value).toBe('North')
  expect(screen.getByText(/no longer available/)).toBeTruthy()
  // One request for each opening: the known form is shown at once, but still asked for again.
  expect(countOf('GetForm')).toBe(2)

  // The first press only tells the author that words will be lost, and publishes nothing. The
  // second goes on, and the post then has no `quay`.
  await press('Publish')
  expect(await screen.findByText('Publish again to go on as it is')).toBeTruthy()
  await waitFor(() => expect(screen.queryByText('Publishing...')).toBeNull())
  expect(draft().content.title).toBe('Hull')
  await press('Publish')
  await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
  expect(tenant.data.posts.at(-1)).toMatchObject({ draft: false, content: { title: 'Hull' } })
  expect(tenant.data.posts.at(-1)!.content.form).not.toHaveProperty('quay')
})

test('a large button schedules a post once there is a draft, in place of the menu', async () => {
  tenant.data.plugins.find(({ type }) => type === 'LargeSchedulePostButton')!.active = true
  newPost({ preFilledPost: { room: { id: 9 } } })
  const field = await titleField()
  await screen.findByRole('button', { name: 'Publish' })
  expect(screen.queryByRole('button', { name: 'Schedule' })).toBeNull()
  await userEvent.type(field, 'Fresh bread')
  // The button comes only with the draft, which may take longer than the one second that
  // `findByRole` waits by default.
  const button = await screen.findByRole('button', { name: 'Schedule' }, { timeout: 5000 })
  // No popup is announced, because this button leads straight to the dialog instead of opening a
  // menu.
  expect(button.getAttribute('aria-haspopup')).toBeNull()
  await userEvent.click(button)
  await screen.findByRole('dialog', { name: 'When should this post appear?' })
})

const soup = { preFilledPost: { room: { id: 9 }, content: { title: 'Soup' } } }
const schedule = async () => {
  // When asked again after a lost answer, the dialog may still be open. Then only the time has to
  // be chosen once more.
  if (!screen.queryByRole('dialog', { name: /When/ })) {
    await press('Schedule')
    await userEvent.click(await screen.findByRole('menuitem', { name: 'Schedule' }))
  }
  await userEvent.click(await screen.findByRole('button', { name: /Tomorrow morning/ }))
}
const publish = () => press('Publish')

// Each row names the operation whose answer gets lost, then how the post is sent, and how its
// author asks again. For the private post that is closing the drawer, not a second press on
// "Publish".
test.each([
  ['a post', soup, 'PublishPost', publish, publish],
  [
    'a private post',
    toBen,
    'PublishPrivatePost',
    publish,
    () => userEvent.click(screen.getAllByRole('button', { name: 'Close' })[0]!),
  ],
  ['a scheduled post', soup, 'UpdatePostDraft', schedule, schedule],
] as const)(
  'though only the answer gets lost, %s is out once, and its author hears of no failure',
  async (_, post, operation, send, askAgain) => {
    // Two rounds: in the first only the answer is lost, in the second the line stays down until
    // `mend` is called. Each has its own tenant, and has to unmount at its end, because both
    // render within one test.
    for (const isLineDown of [false, true]) {
      tenant = createTenant()
      const { history, countOf, unmount } = newPost(post)
      const field = await titleField()
      if (!field.value) await userEvent.type(field, 'Soup')
      await waitFor(() => expect(draft()?.content.title).toBe('Soup'))
      const { id } = draft()
      const mend = isLineDown ? cutLine(tenant, operation) : loseAnswer(tenant, operation)
      await send()
      if (mend) {
        await screen.findByText(/isn’t clear yet whether this has arrived/)
        mend()
        await askAgain()
      }
      await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
      expect(history.location.pathname).toMatch(new RegExp(`/${id}$`))
      const made = tenant.data.posts.filter(({ content }) => content.title === 'Soup')
      // Sent once, and a single post of that title, with the id of the draft: asking again has to
      // find out what happened instead of sending anew.
      expect([countOf(operation), made.map((each) => [each.id, each.draft, each.deleted])]).toEqual([
        1,
        [[id, false, false]],
      ])
      await waitFor(() => expect(screen.queryByText(/Error|could not|can’t be reached|isn’t clear/)).toBeNull())
      unmount()
    }
  },
)

test('what is written while nobody knows whether a post is out follows it there, and makes no other one', async () => {
  const { countOf } = newPost(soup)
  const field = await titleField()
  await waitFor(() => expect(screen.getByRole('button', { name: 'Publish' })).toHaveProperty('disabled', false))
  const mend = cutLine(tenant, 'PublishPost')
  await press('Publish')
  await screen.findByText('Not clear yet whether it has arrived')
  await waitFor(() => expect(screen.queryByText('Publishing...')).toBeNull())
  // Typed after "Soup" was sent and before anyone knows whether it arrived. The letter may neither
  // be lost nor change the published post unasked.
  await userEvent.type(field, 's')
  mend()
  // Tells the page that the connection is back, which makes it look for the post without another
  // click.
  act(() => void window.dispatchEvent(new Event('online')))
  await screen.findByText(/without your latest changes/)
  const post = tenant.data.posts.at(-1)!
  expect([post.draft, post.content.title, countOf('UpdatePostDraft')]).toEqual([false, 'Soup', 0])
  await press('Publish')
  await userEvent.click(await screen.findByRole('button', { name: 'Edit that post' }))
  await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
  // The last post is still the same one, so none was added. The added letter waits as an unsent
  // edit of that post, under the name that `editOf` gives.
  expect([tenant.data.posts.at(-1), post.content.title]).toEqual([post, 'Soup'])
  expect(peek(editOf(post.id))).toMatchObject({ state: { content: { title: 'Soups' } } })
})

/** As another device leaves it. */
const elsewhere = {
  published: { draft: false, scheduledDraft: false },
  scheduled: { draft: false, scheduledDraft: true, scheduledTime: 2_000_000_000 },
  discarded: { deleted: true },
}
// How the draft was changed, and the answer to the question that follows. A discarded draft has no
// answer: its words go out as a new post without a question.
test.each([
  ['published', 'Publish a new one'],
  ['published', 'Edit that post'],
  ['published', 'Cancel'],
  ['scheduled', 'Publish a new one'],
  ['scheduled', 'Edit that post'],
  ['discarded', undefined],
] as const)(
  'words for a draft that was %s elsewhere, be it in this very moment, replace nothing: %s',
  async (become, answer) => {
    // The change happens either before "Publish" is pressed, or while the update is already on its
    // way. The second case can't be noticed by reading the draft beforehand.
    for (const isAtOnce of [false, true]) {
      tenant = createTenant()
      const post = draft()
      const count = tenant.data.posts.length
      const { history, countOf, unmount } = open({ type: 'draftPost', drawerProps: { postId: post.id } })
      const field = await titleField()
      await userEvent.clear(field)
      await userEvent.type(field, 'Mine')
      const leave = () => Object.assign(post, elsewhere[become], { content: { ...post.content, title: 'Theirs' } })
      const letGo = isAtOnce ? tenant.hold('UpdatePostDraft') : undefined
      if (!letGo) leave()
      await press('Publish')
      if (letGo) {
        // The update has to be on its way before the draft changes, or this round would test the
        // same as the first.
        await waitFor(() => expect(countOf('UpdatePostDraft')).toBe(1))
        leave()
        letGo()
      }
      if (answer) await userEvent.click(await screen.findByRole('button', { name: answer }))

      // What has to follow: a new post closes the drawer, and "Cancel" leaves it open. Editing a
      // scheduled post makes it a draft again in the open drawer, while editing a published one
      // leads to its page, with the words packed as an edit.
      const isNew = !answer || answer === 'Publish a new one'
      const isDraftAgain = become === 'scheduled' && answer === 'Edit that post'
      const staysOpen = answer === 'Cancel' || isDraftAgain
      await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(staysOpen))
      const added = tenant.data.posts.slice(count).map(({ draft, content }) => [draft, content.title])
      // The title from the other device stays in all cases. "Mine" shows up in the list only where
      // a new post was wanted.
      expect([post.content.title, added]).toEqual(['Theirs', isNew ? [[false, 'Mine']] : []])
      if (staysOpen) expect(field.value).toBe('Mine')
      if (isDraftAgain) await waitFor(() => expect(post.draft).toBe(true))
      if (!staysOpen && !isNew) {
        expect(history.location.pathname).toBe(`/rooms/${post.roomId}/posts/${post.id}`)
        expect(peek(editOf(post.id))).toMatchObject({ state: { content: { title: 'Mine' } } })
      }
      unmount()
    }
  },
)

test('a post whose session ended while nobody knew whether it was out is looked for after the next sign-in', async () => {
  const { id, content } = Object.assign(draft(), { draft: false })
  const state = { content: { title: content.title } }
  const start = { id, draft: true, content }
  // `unanswered` holds what was sent without an answer. The server has the post published with the
  // same title, so it has to be recognised as out: the drawer closes, the path leads to it, and
  // none is added.
  const unsent = { postId: id, isPrivate: false, chosenEntities: {}, state, start, unanswered: state }
  pack([{ name: nameDrawerPost(), content: unsent }])
  const count = tenant.data.posts.length
  const { history } = open({ type: 'draftPost', drawerProps: { postId: id } })
  await waitFor(() => expect(history.location.pathname).toMatch(new RegExp(`/posts/${id}$`)))
  expect([drawers.isRightDrawerOpen, tenant.data.posts.length]).toEqual([false, count])
})

test('a new draft is made once, though its answer gets lost and a look for it hangs, and has what is typed after that', async () => {
  // The draft is created, but its author sees a failure. The first look through the list of posts
  // is held and never let go, so that look can't settle the matter either.
  loseAnswer(tenant, 'CreatePostDraft')
  tenant.hold('GetPostList', { times: 1 })
  const { countOf } = newPost(soup)
  const field = await titleField()
  await screen.findByText('The draft could not be saved')
  await userEvent.type(field, 's')
  // The long wait leaves room for the hanging look to be given up and for another try.
  await waitFor(() => expect(draft().content.title).toBe('Soups'), { timeout: 15_000 })
  // Matches "Soup" as well as "Soups", so a second draft would be counted whichever of the two
  // titles it had.
  const made = tenant.data.posts.filter(({ content }) => content.title.startsWith('Soup'))
  expect([made.length, countOf('CreatePostDraft')]).toEqual([1, 1])
})

test.each([
  ['a longer one', soup, { form: { body: { name: 'body', value: '<p>Leeks</p>' } } }],
  ['one for a room', toBen, {}],
])('a new draft that hasn’t arrived doesn’t take the place of %s of the same title', async (_, post, content) => {
  const { execute } = tenant
  const query = 'mutation ($input: CreatePostInput!) { createPostDraft(input: $input) { id } }'
  const folderId = tenant.data.rooms.find(({ id }) => id === 9)!.folders[0]!.id
  // An earlier draft with the same title, but with more text or of another kind. Whoever looks for
  // the lost draft by title alone would take this one for it.
  await execute({ query, variables: { input: { folderId, content: { title: 'Soup', ...content } } } }, 1)
  const before = draft()
  // Fails the first operation whose name starts with "Create" before it reaches the tenant, then
  // puts the real `execute` back. Here nothing has arrived, unlike where only the answer is lost,
  // so the draft has to be created after all.
  tenant.execute = async (operation, userId) => {
    if (!/^Create/.test(operation.operationName ?? '')) return execute(operation, userId)
    tenant.execute = execute
    throw new TypeError('Failed to fetch')
  }
  newPost(post)
  const field = await titleField()
  if (!field.value) await userEvent.type(field, 'Soup')
  await screen.findByText('The draft could not be saved')
  await waitFor(() => expect(draft().id).not.toBe(before.id), { timeout: 15_000 })
  expect(draft().content.title).toBe('Soup')
})

test('a draft is deleted once, though its answer gets lost', async () => {
  const post = draft()
  const { countOf } = open({ type: 'draftPost', drawerProps: { postId: post.id } })
  await titleField()
  await press('Close')
  const mend = cutLine(tenant, 'DeletePost')
  const discard = await screen.findByRole('button', { name: 'Discard draft' })
  await userEvent.click(discard)
  await screen.findByText(/can’t be reached/)
  mend()
  // The second click comes when the line is back. It has to notice that the draft is already
  // deleted: the drawer closes, and the count of `DeletePost` stays at one.
  await userEvent.click(discard)
  await waitFor(() => expect(drawers.isRightDrawerOpen).toBe(false))
  expect([post.deleted, countOf('DeletePost')]).toEqual([true, 1])
})
