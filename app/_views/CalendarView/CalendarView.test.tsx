/*
 * Runs the calendar against a simulated tenant and checks what a member sees and which months are
 * asked for. The first three tests start with openList, which plans two events, switches to the
 * list and leaves the log of requests empty; turnToNightWatch then goes three months ahead. The
 * other tests render the calendar themselves, to check its starting view and who may drag.
 */
import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { CalendarView } from '.'

const button = (name: RegExp | string) => screen.findByRole('button', { name })

/** The middle of a month from now on. */
const middleOf = (months: number) => new Date(new Date().getFullYear(), new Date().getMonth() + months, 15, 10)
/**
 * Written as monthYear is in the requests: getMonth counts from 0, so March 2025 gives "3-2025",
 * without a leading zero.
 */
const nameOf = (month: Date) => `${month.getMonth() + 1}-${month.getFullYear()}`

/**
 * A calendar as a list: without a layout the month's grid has no room for events. The next event of a quiet room comes in
 * three months.
 */
async function openList() {
  const { sent, tenant } = renderWithTenant(<CalendarView />)
  const { posts, rooms } = tenant.data
  const events = posts.filter(({ content }) => content.form.event_datetime)
  const plan = (title: string, roomId: number, start: Date) => {
    // Seconds, where getTime gives milliseconds. No end is given, which the first test relies on.
    const form = { event_datetime: { name: 'event_datetime', value: { start_datetime: start.getTime() / 1000 } } }
    posts.push({ ...events[0]!, id: 1000 + posts.length, roomId, content: { ...events[0]!.content, title, form } })
  }
  // A room of member 1 that has no events yet, so the calendar meets it only when the month of
  // Night watch is read.
  const quiet = rooms.find(({ id, memberIds }) => memberIds.includes(1) && !events.some(({ roomId }) => roomId === id))!
  plan('Night watch', quiet.id, middleOf(3))
  plan('Chess', events[0]!.roomId, middleOf(0))
  const busy = rooms.find(({ id }) => id === events[0]!.roomId)!

  /** The months asked for since the last call. */
  const asked = () =>
    sent.splice(0).flatMap(({ SearchForEvents }) => {
      // Other requests in the log give an empty list, which flatMap drops.
      const { input } = (SearchForEvents ?? {}) as { input?: { monthYear: string } }
      return input?.monthYear ?? []
    })
  await waitFor(() => expect(asked()).toContain(nameOf(middleOf(0)))) // its first and last week may be in other months too
  await userEvent.click(screen.getByRole('tab', { name: 'List' }))
  // Each try of waitFor empties the log, so this passes only when a single try finds this month
  // and no other. It also leaves nothing behind for the test that follows.
  await waitFor(() => expect(asked()).toEqual([nameOf(middleOf(0))]))
  return { tenant, asked, quiet, busy }
}
async function turnToNightWatch() {
  const next = await button('Next')
  act(() => {
    // The clicks share one act, so the calendar doesn't rest on the two months between, which the
    // first test expects not to be asked for.
    for (let turned = 0; turned < 3; turned++) next.click()
  })
}

test('only the month where the member stays is asked for, and again when its events may have changed', async () => {
  const { asked, tenant } = await openList()
  await turnToNightWatch()
  const event = await button(/Night watch/)
  expect(event.textContent).toBe('10:00amNight watch') // it has no end
  expect(asked()).toEqual([nameOf(middleOf(3))])

  await userEvent.click(event)
  await within(await screen.findByRole('dialog')).findByText('Night watch')
  await userEvent.keyboard('{Escape}')
  // Closing the dialog calls searchAgain, which asks for the month on screen alone.
  await waitFor(() => expect(asked()).toEqual([nameOf(middleOf(3))]))

  act(() => tenant.events.publish('recurringEventsDoneProcessing', { folderId: 1 }, true))
  await waitFor(() => expect(asked()).toEqual([nameOf(middleOf(3))]))
})

test('a month that is not known or could not be read is no empty one, and can be tried again', async () => {
  const { tenant } = await openList()
  // Fails once, and only after openList has read the current month, so that the retry gets its
  // events.
  tenant.reply('SearchForEvents', { error: 'The office is closed', times: 1 })
  await turnToNightWatch()
  // The widget has already drawn its text for an empty list, so the test looks at whether it is
  // visible and not whether it is there.
  expect(getComputedStyle(await screen.findByText('No events')).visibility).toBe('hidden')
  await screen.findByText('The office is closed')
  await userEvent.click(await button('Try again'))
  await button(/Night watch/)
  await waitFor(() => expect(screen.queryByText('The office is closed')).toBeNull())
})

test('the events of a room go when it is switched off, until another room is met', async () => {
  const { quiet, busy } = await openList()
  await button(/Chess/)
  const toggle = await button(busy.name)
  await userEvent.click(toggle)
  expect(toggle.getAttribute('aria-pressed')).toBe('false')
  await waitFor(() => expect(screen.queryByRole('button', { name: /Chess/ })).toBeNull())
  await turnToNightWatch()
  await button(quiet.name)
  // The busy room was not pressed again: meeting the quiet one has switched it back on.
  expect(toggle.getAttribute('aria-pressed')).toBe('true')
})

test('the calendar follows the view that the tenant has set for it, until the member chooses one', async () => {
  const tenant = createTenant()
  tenant.data.plugins.push(createPlugin(71, 'CalendarDefaultView', { location: 'all', viewType: 'week' }))
  // The delay leaves time to see Month selected before the tenant's setting arrives.
  tenant.reply('GetPlugins', { delay: 300 })
  const tab = (name: string) => screen.getByRole('tab', { name, selected: true })
  const { unmount } = renderWithTenant(<CalendarView />, { tenant })
  tab('Month')
  await waitFor(() => tab('Week'))
  await screen.findByText('Wed') // of the week's strip
  unmount()

  const { client } = renderWithTenant(<CalendarView />, { tenant })
  await userEvent.click(screen.getByRole('tab', { name: 'Day' }))
  // Waits until the setting is in the client's cache. Without this, Day would be checked before
  // the setting had a chance to displace it.
  await waitFor(() => expect(JSON.stringify(client.extract())).toContain('CalendarDefaultView'))
  tab('Day')
})

test.each([
  [true, 'the owner of a room', 2, 1],
  [false, 'its member', 5, 1],
  [false, 'an administrator in the calendar of all rooms', 1, undefined],
])('it is %s that %s may create events by dragging', async (mayDrag, _, userId, roomId) => {
  const { client } = renderWithTenant(<CalendarView roomId={roomId} />, { userId })
  // Without waiting, the cases that expect no dragging could pass merely because the user's rooms
  // aren't known yet.
  await waitFor(() => expect(JSON.stringify(client.extract())).toContain('"roomsIdsAdminOf"'))
  expect(!!screen.queryByLabelText(/creation on drag/)).toBe(mayDrag)
})
