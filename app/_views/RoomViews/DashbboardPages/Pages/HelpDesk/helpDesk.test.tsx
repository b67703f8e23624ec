/*
 * Tests the help desk page as a whole: which figures are shown for a period and a room, where a
 * count leads, and when the notice about no open tickets appears. `open` replaces the tenant's
 * answer by a function of the test, which can write the asked period or room into a count's name,
 * so that the visible text proves which question was answered. A small list beside the page counts
 * how often it was told to load anew, and the address shows where a press has led.
 */
import { act, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { useState } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { DashboardPage } from '~/_views/RoomViews/DashbboardPages/DashboardPage'
import type { HelpDeskFigures } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboard'
import { routes } from '~/navigation/routes'
import { SplitPaneContextProvider, useRequestedRefetch } from '~/navigation/SplitPane'

beforeAll(() => import('.'), 30_000) // the page is fetched when it is first drawn

interface Question {
  input: { roomId: number; daysBack: number }
}

/**
 * Id and name are the same, and the count is 3. Without an `href` the count isn't a button.
 */
const count = (name: string, href?: string) => ({ id: name, name, count: 3, href })
/**
 * The 5 open tickets keep the notice for an empty help desk away, so that a test can add just the
 * counts it is about.
 */
const noFigures: HelpDeskFigures = { summary: [{ id: 'openTickets', count: 5 }] }

/** The room's list, which tells how often it has been asked to load anew. */
function List() {
  const [reloads, setReloads] = useState(0)
  useRequestedRefetch(() => setReloads((count) => count + 1))
  return <p>List read anew: {reloads}</p>
}

/** Opens the help desk of the regatta, which is answered with these figures. */
async function open(answer: (question: Question['input']) => HelpDeskFigures) {
  const tenant = createTenant()
  Object.assign(tenant.rootValue, { getHelpDeskDashboard: ({ input }: Question) => answer(input) })
  const { history } = renderWithTenant(
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>
          <SplitPaneContextProvider>
            <DashboardPage />
            <List />
          </SplitPaneContextProvider>
        </RoomPostListContextProvider>
      </Route>
    </Switch>,
    { tenant, start: '/rooms/14?page=helpdesk' },
  )
  await screen.findByText('Help desk')
  return { tenant, history, address: () => history.location.pathname + history.location.search }
}
const choose = async (name: string) => userEvent.click(await screen.findByText(name))

test('the figures are always those of the chosen period, held ones at once, and a failure is none', async () => {
  // Overall is asked for as 0 days, so the first figures are named "Last 0".
  const { tenant } = await open(({ daysBack }) => ({ ...noFigures, status: [count(`Last ${daysBack}`)] }))
  await screen.findByText('Last 0')

  const answerLate = tenant.hold('GetHelpDeskDashboard')
  await choose('Last 7 days')
  expect(screen.queryByText('Last 0')).toBeNull()
  await choose('Overall')
  // Looked up without waiting: figures read before must be there at once, though every new answer
  // is still held back.
  expect(screen.getByText('Last 0')).toBeTruthy()
  // The answer for 7 days comes when that period is no longer chosen, and must not show up under
  // the next one.
  answerLate()
  await choose('Last 30 days')
  await screen.findByText('Last 30')
  expect(screen.queryByText('Last 7')).toBeNull()

  tenant.reply('GetHelpDeskDashboard', { error: 'Too busy', times: 1 })
  await choose('Last 7 days')
  await screen.findByText('Too busy')
  // A failed reading leaves neither old figures nor an empty section, only the message and the
  // button to try again.
  expect(screen.queryByText('Tickets')).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await screen.findByText('Last 7')
})

test('each room has its own figures from the first moment', async () => {
  const { tenant, history } = await open(({ roomId }) => ({ ...noFigures, status: [count(`Room ${roomId}`)] }))
  await screen.findByText('Room 14')
  act(() => history.push('/rooms/10?page=helpdesk'))
  await screen.findByText('Room 10')
  // No further answer can arrive, so "Room 14" has to come from the figures held for that room.
  tenant.hold('GetHelpDeskDashboard')
  act(() => history.push('/rooms/14?page=helpdesk'))
  expect([screen.queryByText('Room 10'), !!screen.queryByText('Room 14')]).toEqual([null, true])
})

test('a count leads to its tickets in the chosen period, and back to the page; others lead nowhere', async () => {
  // The encoded space checks that the link is passed on unchanged, with only `days_back` added at
  // its end.
  const href = '/rooms/14?page=helpdesk&folder=all&type=help_desk&a=b%20c'
  const { history, address } = await open(() => ({
    ...noFigures,
    urgency: [count('High', href), count('Low')],
    assignees: { assigned: [count('Ada', href)], open: [count('Ben', href)], closed: [count('Eva', href)] },
  }))
  const press = async (name: RegExp) => userEvent.click(await screen.findByRole('button', { name }))
  await press(/^Ben/)
  expect(address()).toBe(`${href}&days_back=all`)
  await choose('Last 30 days')
  await press(/^High/)
  expect(address()).toBe(`${href}&days_back=30`)
  act(() => history.goBack())
  act(() => history.goBack())
  // Two steps back undo the two presses, so choosing a period in between adds no step of its own.
  expect(address()).toBe('/rooms/14?page=helpdesk')

  expect(screen.queryByRole('button', { name: /^Low/ })).toBeNull()
  // Assigned and closed counts aren't buttons even though they have an `href`; among the assignees
  // only the open ones lead to a list.
  for (const [choice, name] of [
    ['Assigned', 'Ada'],
    ['Closed', 'Eva'],
  ] as const) {
    await choose(choice)
    expect(within(screen.getByText(name).closest('li')!).queryByRole('button')).toBeNull()
  }
})

test('a count that is pressed again reads its tickets anew, and itself, since some may have been closed', async () => {
  const href = '/rooms/14?page=helpdesk&folder=all&type=help_desk'
  let tickets = 3
  // Counts down with every reading, 3, 2, 1, so the number on the button tells how often the
  // figures were asked for.
  await open(() => ({ ...noFigures, urgency: [{ id: 'High', name: 'High', count: tickets--, href }] }))
  await userEvent.click(await screen.findByRole('button', { name: 'High 3' }))
  // The first press changes the address, which is enough to bring up another list. Only the second
  // finds the address already there and has to ask for the reload. The figures are read again both
  // times.
  screen.getByText('List read anew: 0') // it opens with another question
  await userEvent.click(await screen.findByRole('button', { name: 'High 2' }))
  await screen.findByText('List read anew: 1')
  await screen.findByRole('button', { name: 'High 1' })
})

test('without open tickets a help desk says so, but only for all time', async () => {
  // The empty summary means no open tickets. For all time the notice then replaces the category
  // count too, while a shorter period shows it.
  await open(() => ({ summary: [], category: [count('Access')] }))
  await screen.findByText('No open tickets')
  expect(screen.queryByText('Access')).toBeNull()
  await choose('Last 7 days')
  await screen.findByText('Access')
})
