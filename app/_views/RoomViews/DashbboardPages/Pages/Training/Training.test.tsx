/*
 * Drives the training page against a made-up tenant: a filter, an opened learner, a lesson
 * published meanwhile and a report. It is one long test, as each step builds on what the last one
 * left on the page.
 */
import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { routes } from '~/navigation/routes'
import { Training } from './Training'

// Loading the module beforehand keeps that time out of the test's own limit. The hook itself gets
// 60,000 ms.
beforeAll(() => import('~/_components/Modals/modalBodies/DownloadReportModalBody'), 60_000) // fetched when first opened

const room = 16 // with one lesson

test('a new lesson reaches the totals and an opened learner, and the report holds the whole room', async () => {
  const { tenant, sent } = renderWithTenant(
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>
          <Training />
        </RoomPostListContextProvider>
      </Route>
    </Switch>,
    { userId: 2, start: `/rooms/${room}?page=training` },
  )
  // Several learners can have a button of the same name, and the first is pressed. With none,
  // `findAllByRole` rejects before the index is used.
  const press = async (name: string | RegExp) => userEvent.click((await screen.findAllByRole('button', { name }))[0]!)
  await userEvent.click(await screen.findByRole('tab', { name: 'Incomplete' }))
  const incomplete = expect.objectContaining({ roomId: room, completeness: 'incomplete' })
  await expect.poll(() => sent).toContainEqual({ GetRoomTrainingPaginated: { input: incomplete } })
  await press(/^Show lessons /)
  await screen.findByText('01 - Knots')
  const lesson = tenant.data.posts.find(({ content }) => content.title === 'Knots')!
  // A copy with an id of its own. The push changes only the tenant's data, and the event after it
  // makes the page read again.
  tenant.data.posts.push({ ...lesson, id: 9999, content: { ...lesson.content, title: 'Splices' } })
  await act(async () => tenant.events.publish('postPublishedInRoom', { appId: 7, roomId: room, id: 9999 }))
  await screen.findByText('02 - Splices')
  await screen.findByText('Lesson posts')

  // With the first lesson and 9999 this makes three. The change of tab is what has the totals read
  // again, so the "3" shows that filtering does that.
  tenant.data.posts.push({ ...lesson, id: 9998 }) // no news tell of it
  await userEvent.click(screen.getByRole('tab', { name: 'All' }))
  await screen.findByText('3')

  await press('Download')
  await userEvent.type(await screen.findByRole('textbox', { name: 'Email address' }), '{Enter}')
  await screen.findByText(/^The report is being/)
  const [report] = sent.flatMap(({ GetTrainingDashboardReport: variables }) => variables ?? [])
  // `toEqual` fails on any further field that has a value, so a filter that slipped into the
  // report's input would show here.
  expect(report).toEqual({ input: { roomId: room, email: expect.stringContaining('@') } })
})
