/*
 * Tests the answers to a post from the reader's and the author's side. The table of cases draws a
 * field from a handmade post and compares all its texts, while the later tests open an event from
 * a simulated tenant, whose replies can be held back or refused. There `openEvent` prepares the
 * data and returns helpers that read the screen and the sent requests. Its tests depend on the
 * order of steps: a reply is held or replaced before the press that it concerns.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { formOf } from 'tenant/src/data/forms'
import { createTenant } from 'tenant/src/tenant'
import { createTestPost } from 'tests/createTestPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { FieldComponent } from '~/_components/Post/FieldComponent'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { markOpenPost } from '~/_helpers/postInView'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { SplitPaneContextProvider, useSplitPaneContext } from '~/navigation/SplitPane'
import type { FormField } from '../FieldComponentProps'
import { isMentioned } from './useIsEditable'
import type { ViewerInputOptions, ViewerInputValue } from './ViewerInputOptions'

/**
 * May edit the event, and so sees the panel that counts the answers.
 */
const ADA = 1
/** A plain member, who owns no room. */
const READER = 40
/**
 * In seconds, like the timestamps of events.
 */
const HOUR = 3600
const start = Math.floor(Date.now() / 1000) + HOUR

const attendance: ViewerInputOptions = { type: 'radio', values: ['Attending', 'Not Attending'] }
/**
 * The same answers in other places: locks have to follow the value of an answer, not its position.
 */
const backwards: ViewerInputOptions = { type: 'radio', values: ['Not Attending', 'Attending'] }
const threefold: ViewerInputOptions = { type: 'radio', values: ['Maybe', 'Attending', 'Not Attending'] }
const tick: ViewerInputOptions = { type: 'checkbox', values: [0, 1], label: ['I agree', 'Agreed'] }

const fieldOf = (options: ViewerInputOptions) =>
  ({ id: 7, name: 'viewer_input', type: 'viewer_input', label: { post: 'Answer' }, options }) as FormField

/** All texts in their order: "!" stands before a locked answer, and "*" before the one that is chosen. */
function seen(root: Element) {
  // A leaf is an element with text and no child elements. Icons drop out because they have no
  // text, and text that stands beside a child element would be missed.
  const leaves = [...root.querySelectorAll('*')].filter((leaf) => !leaf.children.length && leaf.textContent)
  return leaves.map((leaf) => {
    const button = leaf.closest('button')
    // Tested before `aria-pressed`, so an answer that is both locked and chosen would get "!"
    // alone.
    if (button?.getAttribute('aria-haspopup')) return `!${leaf.textContent}`
    return (button?.getAttribute('aria-pressed') === 'true' ? '*' : '') + leaf.textContent
  })
}

interface Given {
  options?: ViewerInputOptions
  /** Beside it there is an event that begins in an hour. */
  event?: object
  /**
   * Overrides for the saved post, except for its `content`.
   */
  post?: object
}
const full = 'This event is full.'
/**
 * As a Unix time 7200 is long past, and as a span it exceeds the hour that is left before the
 * start, so cancellations are closed.
 */
const late = { lockout: true, lockout_datetime: 2 * HOUR }
const both = ['Attending', 'Not Attending']

function drawField(value: ViewerInputValue, { options = attendance, event, post }: Given) {
  // The start stands before the spread, so a case may replace it. It is there for tasks, too; what
  // makes a post an event is its `type`.
  const form = { viewer_input: { value }, event_datetime: { value: { start_datetime: start, ...event } } }
  // An empty object is truthy, so `event: {}` is enough to draw an event with the default start.
  const type = event ? 'event' : 'task'
  // `content` comes last so that overrides in `post` can't drop the form that was built above.
  const saved = { type, requirementsMet: true, prerequisitesCompleted: true, ...post, content: { form } }
  const { container } = renderWithTenant(
    <PostContext value={createTestPost({ mode: 'view', saved })}>
      <FieldComponent field={fieldOf(options)} />
    </PostContext>,
    { userId: READER },
  )
  return container
}

// Each row gives a name, the stored value, the surroundings and all texts expected in their order.
// For seats, 10 less 7 attending reads "3 seats remaining", while 12 attending of 10 counts as
// full and not as a negative number. A capacity of 0 is full as well, but an empty text means no
// limit and shows no count.
test.each<[string, ViewerInputValue, Given, string[]]>([
  ['two answers', {}, {}, both],
  ['the given answer', { viewer_input: 'Not Attending' }, {}, ['Attending', '*Not Attending']],
  ['the assumed answer', {}, { options: { ...threefold, defaultValue: 'Maybe' } }, ['*Maybe', ...both]],
  ['a tick to be given', {}, { options: tick }, ['I agree']],
  ['a tick that is given', { viewer_input: 1 }, { options: tick }, ['Agreed']],
  ['one value only', {}, { options: { ...attendance, values: [1] } }, ['Viewer Input not defined']],
  ['an unknown type', {}, { options: { ...attendance, type: 'text' } }, ['Viewer Input not defined']],
  ['required material', {}, { post: { requirementsMet: false } }, ['Please complete required material']],
  ['open prerequisites', {}, { post: { requirementsMet: false, prerequisitesCompleted: false } }, []],

  ['seats', { max_responses: 10, total_attending: 7 }, { event: {} }, ['3 seats remaining', ...both]],
  ['the last seat', { max_responses: 10, total_attending: 9 }, { event: {} }, ['1 seat remaining', ...both]],
  ['more guests than seats', { max_responses: 10, total_attending: 12 }, { event: {} }, [full]],
  ['no seat at all', { max_responses: 0 }, { event: {} }, [full]],
  ['any number of seats', { max_responses: '', total_attending: 7 }, { event: {} }, both],
  [
    'a full event for who attends',
    { max_responses: 1, total_attending: 1, viewer_input: 'Attending' },
    { event: {} },
    ['*Attending', 'Not Attending'],
  ],
  ['a past event', {}, { event: {}, post: { typeSpecificProps: { status: 'Past event' } } }, ['This event is over.']],

  ['cancellations closed', { viewer_input: 'Attending' }, { event: late }, ['*Attending', '!Not Attending']],
  [
    'them closed, in another order',
    { viewer_input: 'Attending' },
    { event: late, options: backwards },
    ['!Not Attending', '*Attending'],
  ],
  [
    'them closed, of three answers',
    { viewer_input: 'Attending' },
    { event: late, options: threefold },
    ['!Maybe', '*Attending', '!Not Attending'],
  ],
  ['them closed without attending', {}, { event: late }, both],
  [
    'no time for them',
    { viewer_input: 'Attending' },
    { event: { lockout: true, lockout_datetime: null } },
    ['*Attending', 'Not Attending'],
  ],
  [
    'sign-up closed',
    {},
    { event: { attendanceLockout: true, attendanceLockout_datetime: start - HOUR }, options: threefold },
    ['Maybe', '!Attending', 'Not Attending'],
  ],
  [
    'it closed for who attends',
    { viewer_input: 'Attending' },
    { event: { attendanceLockout: true, attendanceLockout_datetime: 2 * HOUR } },
    ['*Attending', 'Not Attending'],
  ],
  ['it open until the start', {}, { event: { attendanceLockout: true } }, both],
])('a reader sees %s', (_, value, given, expected) => {
  // Compares the whole list, so a text too many fails a case just as a missing one does.
  expect(seen(drawField(value, given))).toEqual(expected)
})

test('an event that stays open locks its answers when their time has come', () => {
  // Comes before the render, so that the field's timers and `Date.now()` run on the same fake
  // clock.
  vi.useFakeTimers()
  const inAMinute = Math.floor(Date.now() / 1000) + 60
  const event = { attendanceLockout: true, attendanceLockout_datetime: inAMinute }
  const field = drawField({}, { event })
  expect(seen(field)).toEqual(both)
  // Two minutes, because the lock falls due after one and a check that runs once a minute may come
  // up to a minute later.
  act(() => vi.advanceTimersByTime(120_000))
  expect(seen(field)).toEqual(['!Attending', 'Not Attending'])
})

test('a field that names who may answer leaves out everybody else', () => {
  const member = { id: 5, groupIds: [1, 2] }
  // For member 5 of groups 1 and 2: nobody named, another user, a group whose id merely equals the
  // member's, the member, and one of the member's groups beside another user.
  const cases = [[], [{ user_id: 2 }], [{ group_id: 5 }], [{ user_id: 5 }], [{ user_id: 2 }, { group_id: 2 }]]
  expect(cases.map((mentions) => isMentioned(mentions, member))).toEqual([false, false, false, true, true])
  // A member without `groupIds` can still be named in person.
  expect(isMentioned([{ user_id: 5 }], { id: 5 })).toBe(true)
  expect(isMentioned(5, member)).toBe(false) // left by a field of another type
})

/**
 * Written on each render of `Event`, so that a test can read the context from outside React.
 */
let panes: ReturnType<typeof useSplitPaneContext>
function Event({ postId }: { postId: number }) {
  panes = useSplitPaneContext()
  const { data } = usePost({ postId })
  // The field is drawn only from a result without `cached`, so the tests start from a post that
  // has been loaded.
  if (!data || 'cached' in data) return null
  return (
    <div {...markOpenPost(postId)}>
      <PostContextProvider mode="view" savedPost={data}>
        <FieldComponent field={fieldOf(attendance)} />
      </PostContextProvider>
    </div>
  )
}

/** One of its two seats is taken. */
async function openEvent({ isRecurring = false, userId = READER } = {}) {
  // A tenant of its own for each call, since the lines below change its data in place.
  const tenant = createTenant()
  const post = tenant.data.posts.find(({ formId, roomId }) => formId === formOf('event').id && roomId === 4)!
  // Changes the server's data directly, as if somebody else had answered. The page doesn't learn
  // of it until it gets new data.
  const comes = (userId: number) => Object.assign(post.answers!, { [userId]: { response: 'Attending' } })
  // Clears the answers first, so that member 3 is the only one who comes. A `series` is what makes
  // the event recurring.
  Object.assign(post, { answers: {}, series: isRecurring ? post.id : undefined })
  comes(3)
  const values = { viewer_input: { max_responses: 2 }, event_datetime: { start_datetime: start } }
  for (const [name, value] of Object.entries(values)) post.content.form[name] = { name, value }

  const { container, sent } = renderWithTenant(
    <SplitPaneContextProvider>
      <Event postId={post.id} />
    </SplitPaneContextProvider>,
    { tenant, userId },
  )
  const shown = () => seen(container)
  // Waits for the loaded event: 2 seats less 1 taken leaves 1. Just the first three texts are
  // compared, since an editor sees a panel below them.
  await expect.poll(() => shown().slice(0, 3)).toEqual(['1 seat remaining', ...both])
  // Collects the inputs in the order they were sent; requests for anything else add nothing.
  const sentAnswers = () => sent.flatMap(({ setViewerInput }) => (setViewerInput as { input: object })?.input ?? [])
  return { tenant, comes, shown, sentAnswers }
}
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))

test('an answer shows at once; refused, the old one comes back, and the last seat has gone', async () => {
  const { tenant, comes, shown } = await openEvent()
  // The reply waits until `refuse` is called, which leaves time to look at the answer shown in
  // advance.
  const refuse = tenant.hold('setViewerInput', { error: 'Full' })
  press('Attending')
  // `fireEvent.click` doesn't move the focus as a real click would, so it is set by hand.
  screen.getByRole('button', { name: 'Attending' }).focus()
  await expect.poll(shown).toEqual(['*Attending', 'Not Attending'])
  // Members 3 and 4 now fill both seats, so the state after the refusal differs from the one
  // before the press.
  comes(4)
  refuse()
  await expect.poll(shown).toEqual(['This event is full.'])
  expect(document.activeElement?.textContent, 'where its buttons were').toBe('This event is full.')
  expect(screen.queryAllByRole('alert'), 'the event says it').toEqual([])
})

test('who may edit the event reads after a refusal, too, how many come', async () => {
  const { tenant, comes } = await openEvent({ userId: ADA })
  const panelSays = (text: string) => screen.findByRole('button', { name: text })
  await panelSays('Attending 1')
  const refuse = tenant.hold('setViewerInput', { error: 'Full' })
  press('Attending')
  comes(4)
  refuse()
  // Members 3 and 4 make two; the refused answer isn't counted.
  await panelSays('Attending 2')
})

test('a refused answer to an event with free seats is taken back, which its reader is told', async () => {
  const { tenant, shown } = await openEvent()
  // Nobody takes the seat meanwhile, so the event itself can't explain the refusal and an alert
  // has to.
  tenant.reply('setViewerInput', { error: 'Sign-up has ended' })
  press('Attending')
  // `textContent` joins the server's message and the notice without a space.
  expect((await screen.findByRole('alert')).textContent).toBe('Sign-up has endedYour changes have been reverted.')
  expect(shown()).toEqual(['1 seat remaining', ...both])
})

test('who gives a seat up finds it free, before the server has counted', async () => {
  const { tenant, comes, shown } = await openEvent()
  press('Attending')
  await expect.poll(shown).toEqual(['*Attending', 'Not Attending'])
  const answer = tenant.hold('setViewerInput')
  press('Not Attending')
  // The reply is still held, so the free seat is worked out on the page: 2 taken less the reader's
  // own leaves 1 of 2.
  await expect.poll(shown).toEqual(['1 seat remaining', 'Attending', '*Not Attending'])
  // Takes the seat that was given up before the reply arrives, so the server's count must replace
  // the page's own.
  comes(4)
  answer()
  await expect.poll(shown).toEqual(['This event is full.'])
})

test('who changes their mind on a slow line has said the last thing last', async () => {
  const { tenant, shown, sentAnswers } = await openEvent()
  const answer = tenant.hold('setViewerInput')
  press('Attending')
  await expect.poll(shown).toEqual(['*Attending', 'Not Attending'])
  press('Not Attending')
  await expect.poll(shown).toEqual(['1 seat remaining', 'Attending', '*Not Attending'])
  // The second answer shows already but isn't sent while the first is under way; otherwise the two
  // could arrive in the wrong order.
  expect(sentAnswers()).toMatchObject([{ value: 'Attending' }])
  answer()
  await expect.poll(sentAnswers).toMatchObject([{ value: 'Attending' }, { value: 'Not Attending' }])
  expect(shown()).toEqual(['1 seat remaining', 'Attending', '*Not Attending'])
})

test('the question about a series waits for an answer to all of it, and stays when that is refused', async () => {
  const { tenant, shown, sentAnswers } = await openEvent({ isRecurring: true })
  const all = 'Set current and all future to "Attending"'
  // Calling `relent` ends the refusals, so the same button can be pressed again with success.
  const relent = tenant.reply('setViewerInput', { error: 'Refused' })
  press('Attending')
  // On an event of a series the press opens the question, and nothing is sent until that is
  // answered.
  expect(sentAnswers()).toEqual([])
  fireEvent.click(await screen.findByText(all))
  await screen.findByText('Refused')
  expect(shown().slice(0, 3)).toEqual(['1 seat remaining', ...both])
  // A refused answer returns before the lists are refetched and before the dialog closes.
  expect(panes.shouldRefetchList).toBe(false)

  relent()
  fireEvent.click(screen.getByText(all))
  await screen.findByText(/Updating recurring event may take some time/)
  await waitFor(() => expect(screen.queryByText(all)).toBeNull())
  expect(shown()).toEqual(['*Attending', 'Not Attending'])
  expect(panes.shouldRefetchList, 'rows tell of later events').toBe(true)

  press('Not Attending')
  fireEvent.click(await screen.findByText('Set only this event to "Not Attending"'))
  await expect.poll(shown).toEqual(['1 seat remaining', 'Attending', '*Not Attending'])
  // One flag for each request: the refused and the accepted answer to the whole series, then the
  // one for a single event.
  expect(sentAnswers()).toMatchObject(
    [true, true, false].map((isRecurringTemplateSaveType) => ({ isRecurringTemplateSaveType })),
  )
})

test('the capacity and the approval that an author sets leave each other alone', async () => {
  const options = { max_response_label: 'Seats', require_approval: true, require_approval_label: 'Approve' }
  const saved = { content: { form: { viewer_input: { value: { viewer_input: 'Attending', total_attending: 3 } } } } }
  const post = createTestPost({ mode: 'edit', saved })
  renderWithTenant(
    <PostContext value={post}>
      <FieldComponent field={fieldOf(options)} />
    </PostContext>,
  )
  const written = () => post.get().state.content.form?.viewer_input?.value
  const seats = screen.getByLabelText<HTMLInputElement>('Seats')
  // Is stored as 3, since the capacity is cut to a whole number. The click on "Approve" then takes
  // the focus away, and the input drops the typed "3.7" for the stored 3.
  await userEvent.type(seats, '3.7')
  await userEvent.click(screen.getByLabelText('Approve'))
  // What readers have answered must survive both changes, as each of them writes the whole value
  // anew.
  const others = { viewer_input: 'Attending', total_attending: 3, require_approval: true }
  expect([written(), seats.value]).toEqual([{ ...others, max_responses: 3 }, '3'])
  // An emptied input is stored as an empty text, which means no limit, and not as 0, which would
  // mean no seats.
  await userEvent.clear(seats)
  expect(written()).toEqual({ ...others, max_responses: '' })
})
