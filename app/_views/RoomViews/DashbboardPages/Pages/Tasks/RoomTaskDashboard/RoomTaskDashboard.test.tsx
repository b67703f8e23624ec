/*
 * Runs the task page against a made-up tenant and checks what it asks for and what it shows.
 * `open` picks the room, cuts its posts to a few tasks, renders the page and gives access to the
 * filter strings sent. The tests cover the requests, failed reads and the return from an opened
 * task.
 */
import { act, fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { routes } from '~/navigation/routes'
import { RoomTaskDashboard } from './RoomTaskDashboard'

/** A room in which Lena has some tasks, as she sees it. */
function open(taskCount: number, change: (tenant: ReturnType<typeof createTenant>) => void = () => {}) {
  const tenant = createTenant()
  const { members, rooms } = tenant.data
  const { id: userId } = members.find(({ username }) => username === 'lena.berg')!
  const { id, folders } = rooms.find(({ name }) => name === 'Refit')!
  const isTask = ({ roomId, content }: { roomId: number; content: { title: string } }) =>
    roomId === id && content.title.startsWith('Paint')
  // Posts of other rooms and those with other titles go. A count of 0 leaves no task at all, and 3
  // leaves three at most.
  tenant.data.posts = tenant.data.posts.filter(isTask).slice(0, taskCount)
  // Runs after the posts are cut and before the page is rendered, so that it can hold or fail the
  // very first request.
  change(tenant)
  const { sent } = renderWithTenant(
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>
          <RoomTaskDashboard />
        </RoomPostListContextProvider>
      </Route>
    </Switch>,
    { tenant, userId, start: `/rooms/${id}?page=tasks` },
  )
  // Goes through all that was sent up to the call, so it must be called again to see later
  // requests. Other operations add nothing.
  const filters = () =>
    sent.flatMap((operation) =>
      'GetRoomTaskDashboard' in operation
        ? (operation.GetRoomTaskDashboard as { input: { filterString: string } }).input.filterString
        : [],
    )
  return { tenant, userId, folder: folders.find(({ name }) => name === 'Work orders')!, filters }
}
const rows = () => document.querySelectorAll('[data-rows] > *').length
const choose = async (field: string, option: string) => {
  await userEvent.click(await screen.findByRole('combobox', { name: field }))
  await userEvent.click(await screen.findByRole('option', { name: option }))
}
const showList = (name: string) => userEvent.click(screen.getByRole('tab', { name }))

test('the server is asked by all that is chosen, in its own order, once it is known whose tasks are "mine"', async () => {
  // Becomes the function that releases the held `GetMySettings`. Until it is called the selects
  // may show, but no tasks may be asked for and no remark may say that there are none.
  let tell = () => {}
  const { filters, userId, folder } = open(0, (tenant) => {
    tell = tenant.hold('GetMySettings')
  })
  await screen.findByRole('combobox', { name: 'Status' })
  expect(filters()).toEqual([])
  expect(screen.queryByText(/^No /)).toBeNull()
  tell()
  await screen.findByText('No open tasks')

  await choose('Priority', 'High')
  await screen.findByText('No results')
  await choose('Folder', folder.name)
  // The text is full of signs that have a meaning in a query string. They must arrive escaped, as
  // `R%26D%3D50%25%2B`, or the server would read further parameters out of it.
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'R&D=50%+' } })
  fireEvent.blur(screen.getByRole('textbox')) // counts at once
  await showList('All')
  await choose('Status', 'All')
  const mine = `assigned_to=${userId}&done=not+started%7C%7Cin+progress`
  const search = 'adv_custom_sort=due_date%3Aasc&q=R%26D%3D50%25%2B'
  // Six strings: the first read and one for each of the five choices. The parts keep the order of
  // `getFilterString`, so the priority goes before the sort order although it was chosen later.
  // The tab "All" drops `assigned_to`, and the status "All" drops `done`.
  expect(filters()).toEqual([
    `${mine}&adv_custom_sort=due_date%3Aasc`,
    `${mine}&priority=High&adv_custom_sort=due_date%3Aasc`,
    `${mine}&priority=High&folder_id_i=${folder.id}&adv_custom_sort=due_date%3Aasc`,
    `${mine}&priority=High&folder_id_i=${folder.id}&${search}`,
    `done=not+started%7C%7Cin+progress&priority=High&folder_id_i=${folder.id}&${search}`,
    `priority=High&folder_id_i=${folder.id}&${search}`,
  ])
})

test('a failure is no zero, and is told once', async () => {
  // Fails a single time, so that "Try again" gets an answer.
  const { tenant } = open(3, ({ reply }) => reply('GetRoomTaskDashboard', { error: 'The sea is rough', times: 1 }))
  await screen.findByText('The sea is rough')
  expect(screen.queryByText(/tasks completed|^No /)).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await expect.poll(rows).toBe(3)
  await screen.findByText(/^\d+ of \d+ tasks completed/)

  await showList('All')
  await expect.poll(rows).toBe(3)
  // Now the read fails with three rows on the page: they must stay beside the message.
  tenant.reply('GetRoomTaskDashboard', { error: 'The wind is up', times: 1 })
  await showList('Mine')
  await screen.findByText('The wind is up')
  expect(rows()).toBe(3)
  await userEvent.click(screen.getByRole('button', { name: 'Close' }))
  await expect.poll(() => screen.queryByText('The wind is up')).toBeNull()
  await showList('All')
  // A message that came back would need a moment to show. Without the 50 ms the check could pass
  // too early.
  await act(() => new Promise((done) => setTimeout(done, 50)))
  expect(screen.queryByText('The wind is up')).toBeNull()
})

test('a task that was completed where it was opened leaves the list of open ones', async () => {
  const { tenant } = open(3)
  await expect.poll(rows).toBe(3)
  const [task] = tenant.data.posts
  await userEvent.click(screen.getByText(task!.content.title))
  await within(await screen.findByRole('dialog')).findByText(task!.content.title)
  // Changes the tenant's data and publishes no event, so it is the read on closing the dialog that
  // takes the row away: three become two.
  task!.content.form.done!.value = 'Completed'
  await userEvent.keyboard('{Escape}')
  await expect.poll(rows).toBe(2)
  expect(screen.queryByText(task!.content.title)).toBeNull()
})
