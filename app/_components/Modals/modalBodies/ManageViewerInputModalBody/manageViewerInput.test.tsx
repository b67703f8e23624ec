/*
 * Works the dialog as a user would, through its boxes and fields, against a tenant whose data the
 * tests can read and alter. Replies can be held back, refused or lost, which fixes the order in
 * which changes and lists arrive. The cases follow a change through lock, success, refusal and
 * lost reply, and then look at the pause before a search. Each test draws the event with a tenant
 * of its own, so no change carries over.
 */
import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeEach, expect, test, vi } from 'vitest'
import { readStatsAgain } from '~/graphql/hooks/posts/query/viewerInputStats'
import ManageViewerInputModalBody from '.'

/** A folder of events that everybody reads. */
const GET_TOGETHERS = 15
/**
 * 'No Response' isn't among them, yet the status field shows it: `getRowOptions` adds it for
 * members without an answer.
 */
const options = ['Attending', 'Not Attending'].map((value) => ({ value, label: value }))

function drawEvent() {
  const tenant = createTenant()
  // Takes the first published post of the folder; the `!` relies on the tenant's data having one.
  const post = tenant.data.posts.find(({ folderId, draft }) => folderId === GET_TOGETHERS && !draft)!
  const postId = post.id
  const body = (
    <ManageViewerInputModalBody
      title="Guests"
      {...{ postId, options }}
      addCheckIn
      checkInReverseStatus="Attending"
      closeModal={() => {}}
    />
  )
  return { post, postId, ...renderWithTenant(body, { tenant }) }
}
/**
 * Waits, since the rows come only with the first list. `statusOf` looks at once, so a test awaits
 * a box before using it.
 */
const boxOf = (name: string) => screen.findByLabelText<HTMLInputElement>(`Check in ${name}`)
const statusOf = (name: string) => screen.getByLabelText(`Status of ${name}`)
/**
 * Searches within the open listbox only, because the same words can stand in the status fields of
 * other rows.
 */
const choose = async (field: HTMLElement, answer: string) => {
  await userEvent.click(field)
  await userEvent.click(within(screen.getByRole('listbox')).getByText(answer))
}

// The list draws as many rows as fit.
beforeEach(() => void vi.spyOn(Element.prototype, 'clientHeight', 'get').mockReturnValue(400))

test('a row shows its change, is locked until the server answers, and no older list turns it back', async () => {
  const { tenant, client, postId } = drawEvent()
  const boxes = [await boxOf('Ada Lindqvist'), await boxOf('Ben Okafor')]
  // Reads the same two elements throughout, so it would also notice if the rows were mounted anew:
  // the old elements would no longer change.
  const shown = () => boxes.map(({ checked, ariaDisabled }) => [checked, ariaDisabled])

  // A list that was asked for before, and knows nothing of what follows.
  const users = ['Ada Lindqvist', 'Ben Okafor', 'Chiara of old'].map((displayName, place) => {
    // The ids 1 and 2 are those of Ada and Ben in the tenant, so this list contradicts their
    // check-ins. The altered name of the third member shows when it is on the screen.
    return { response: 'No Response', checkedIn: false, user: { id: place + 1, displayName } }
  })
  // Held before the list is asked for, so that its reply can arrive after the check-ins although
  // it was requested before them.
  const deliverOld = tenant.hold('getPostViewerInputStats', { body: { data: { getPostViewerInputStats: { users } } } })
  void readStatsAgain(client, postId)

  // Keeps both check-ins waiting together, which shows that the change of one row leaves the lock
  // of the other alone.
  const answer = tenant.hold('AdminCheckInUser')
  for (const box of boxes) await userEvent.click(box)
  expect(shown()).toEqual([
    [true, 'true'],
    [true, 'true'],
  ])
  answer()
  const taken = [
    [true, 'false'],
    [true, 'false'],
  ]
  await waitFor(() => expect(shown()).toEqual(taken))
  deliverOld()
  // The next list is held as well, or it could replace the old one before the old one has been
  // looked at.
  const deliverNew = tenant.hold('getPostViewerInputStats')
  await screen.findByText('Chiara of old')
  expect(shown()).toEqual(taken)
  deliverNew()
  await screen.findByText('Chiara Rossi')
  expect(shown()).toEqual(taken)
  expect(statusOf('Ben Okafor').textContent).toBe('Checked In')

  // Unticking sends `checkInReverseStatus` as the answer, so the tenant's record loses the
  // check-in and the field shows 'Attending'.
  await userEvent.click(boxes[1]!)
  await waitFor(() => expect(tenant.data.posts.find(({ id }) => id === postId)?.answers?.[2]?.checkedIn).toBe(false))
  expect(statusOf('Ben Okafor').textContent).toBe('Attending')
})

test('a refused change shows the old answer again, then what others have changed, and says why', async () => {
  const { tenant, post } = drawEvent()
  const box = await boxOf('Ada Lindqvist')
  tenant.reply('AdminSetViewerInput', { error: 'The boat is full' })
  // Holds back the list that is read after the refusal, so the row is first seen with its answer
  // from before.
  const answer = tenant.hold('getPostViewerInputStats')
  await choose(statusOf('Ada Lindqvist'), 'Attending')
  await screen.findByText('Ada Lindqvist: The boat is full')
  expect(statusOf('Ada Lindqvist').textContent).toBe('No Response')
  expect(box.ariaDisabled).toBe('false')
  // Altered while the list is held. The refused change has left no entry in the store, so the row
  // takes this answer from the list.
  post.answers = { 1: { response: 'Not Attending', checkedIn: false } }
  answer()
  await waitFor(() => expect(statusOf('Ada Lindqvist').textContent).toBe('Not Attending'))
})

test('a change is no failure where only the word of it gets lost; while nobody can look, its row can be changed', async () => {
  const { tenant } = drawEvent()
  const box = await boxOf('Ada Lindqvist')
  const shown = () => [statusOf('Ada Lindqvist').textContent, box.ariaDisabled]
  loseAnswer(tenant, 'AdminSetViewerInput')
  await choose(statusOf('Ada Lindqvist'), 'Attending')
  await waitFor(() => expect(shown()).toEqual(['Attending', 'false']))
  expect(screen.queryAllByRole('alert')).toEqual([])

  // This time the failure is reported and the row goes back to 'Attending'. After `mend` nobody
  // clicks again, yet the check-in has to appear and the alert to go.
  const mend = cutLine(tenant, 'AdminCheckInUser')
  await userEvent.click(box)
  await screen.findByText(/^Ada Lindqvist: The server can’t be reached/)
  expect(shown()).toEqual(['Attending', 'false'])
  mend()
  // Waits longer than the usual 1000 ms of `waitFor`, as the list has to be read again first.
  await waitFor(() => expect(shown()).toEqual(['Checked In', 'false']), { timeout: 5000 })
  await waitFor(() => expect(screen.queryAllByRole('alert')).toEqual([]))
})

test('a check-in stands again where taking it back has never arrived', async () => {
  const { tenant } = drawEvent()
  const box = await boxOf('Ada Lindqvist')
  await userEvent.click(box)
  // The check-in has to be finished, since a locked row ignores the second click. Its entry in the
  // store is what the failed change then returns to.
  await waitFor(() => expect(box.ariaDisabled).toBe('false'))
  tenant.reply('AdminSetViewerInput', { body: { errors: [{ message: 'Internal server error' }] } })
  await userEvent.click(box)
  await screen.findByText(/^Ada Lindqvist: The server has a problem/)
  expect([box.checked, statusOf('Ada Lindqvist').textContent]).toEqual([true, 'Checked In'])
})

test('a filter cancels the search that is still waiting', async () => {
  const { sent } = drawEvent()
  await boxOf('Ada Lindqvist')
  // The fake clock also runs along with real time, so the waiting queries still work. It starts
  // only once the first list is drawn.
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const user = userEvent.setup({ advanceTimers: vi.advanceTimersByTime })
  const search = screen.getByLabelText<HTMLInputElement>('Search')
  await user.type(search, 'ben')
  await act(() => vi.advanceTimersByTimeAsync(1000))
  await boxOf('Ben Okafor')
  await user.type(search, 'e')
  await user.click(screen.getByLabelText('Filter'))
  await user.click(screen.getByText('Checked In'))
  expect(search.value).toBe('')
  // Twice the pause: a surviving search for 'bene' would have been sent by now, as a fourth
  // request in the list below.
  await act(() => vi.advanceTimersByTimeAsync(2000))
  expect(sent.map((request) => request.getPostViewerInputStats)).toMatchObject([
    { input: { responseFilter: 'all' } },
    { input: { responseFilter: 'all', searchQuery: 'ben' } },
    { input: { responseFilter: 'checked_in' } },
  ])
  await screen.findByText('No results found')
})
