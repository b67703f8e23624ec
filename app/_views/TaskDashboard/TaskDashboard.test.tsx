import { act, fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import TaskDashboard from '.'

/** Lena has 75 tasks of her own; the head of the refit has her and 39 others in the team. */
function open(member: 'lena' | 'head') {
  const tenant = createTenant()
  const { id, managerIds } = tenant.data.members.find(({ username }) => username === 'lena.berg')!
  const userId = member === 'lena' ? id : managerIds[0]!
  const { sent, client } = renderWithTenant(<TaskDashboard />, { tenant, userId, start: '/tasks' })
  return { tenant, client, count: (name: string) => sent.filter((operation) => name in operation).length }
}
const button = (name: string | RegExp) => screen.findByRole('button', { name })
const press = async (name: string | RegExp) => userEvent.click(await button(name))
/** Of the tasks. By their role it would take seconds to find them all. */
const titles = () =>
  [...document.querySelectorAll('[data-rows] button')].flatMap(({ textContent }) =>
    textContent!.startsWith('Refit > ') ? textContent! : [],
  )
const choose = async (field: string, option: string) => {
  await userEvent.click(screen.getByRole('combobox', { name: field }))
  await userEvent.click(await screen.findByRole('option', { name: option }))
}
const showList = (name: string) => userEvent.click(screen.getByRole('tab', { name }))

test('the button alone brings all pages, and the keyboard goes on in the rows that it has brought', async () => {
  const { tenant } = open('lena')
  const more = await button('Load more tasks')
  const first = titles()
  tenant.reply('GetTasksAssignedToMe', { error: 'The sea is rough', times: 1 })
  more.focus()
  await userEvent.keyboard('{Enter}')
  await screen.findByText('The sea is rough')
  expect(titles()).toEqual(first)
  await expect.poll(() => document.activeElement?.textContent).toBe('Load more tasks')

  await userEvent.keyboard('{Enter}')
  await expect.poll(() => titles().length).toBeGreaterThan(first.length)
  expect(screen.queryByText('The sea is rough')).toBeNull()
  await expect.poll(() => document.activeElement?.textContent).toBe(titles()[first.length])
  await press('Load more tasks')
  await expect.poll(() => screen.queryByRole('button', { name: 'Load more tasks' })).toBeNull()
  expect(new Set(titles()).size).toBe(titles().length)
  expect(titles().filter((title) => !title.includes('cabin')).length).toBeGreaterThanOrEqual(75)
})

test('a list that can’t be read says so, and holds up no other', async () => {
  const { tenant, count } = open('head')
  tenant.reply('GetMyTeamTasks', { error: 'The sea is rough', times: 1 })
  const release = tenant.hold('GetMyTeamUsers')
  await showList('My team by member')
  await showList('My team by task')
  await screen.findByText('The sea is rough')
  expect(screen.queryByText(/^No /)).toBeNull()
  await press('Try again')
  await expect.poll(() => titles().length).toBe(30)
  release()

  expect(count('GetTasksAssignedToMe')).toBe(1)
  await showList('Assigned to me')
  expect(count('GetTasksAssignedToMe')).toBe(2) // it may have changed meanwhile

  tenant.reply('GetMyTeamTasks', { error: 'The wind is up', times: 1 })
  await showList('My team by task')
  await press('Close')
  await expect.poll(() => screen.queryByText('The wind is up')).toBeNull()
  await showList('Assigned to me')
  await showList('My team by task')
  expect(titles()).toHaveLength(30)
  expect(screen.queryByText('The wind is up')).toBeNull() // this visit went well
})

test('that nothing was found reads only who has looked for something', async () => {
  const { tenant } = open('head')
  const { posts } = tenant.data
  tenant.data.posts = []
  await screen.findByText('No open tasks')
  await choose('Priority', 'High')
  await screen.findByText('No results')
  await choose('Priority', 'All')
  await showList('Assigned by me')
  await screen.findByText('No such tasks in your team')
  await userEvent.click(screen.getByRole('checkbox'))
  await screen.findByText('No open tasks')
  await userEvent.click(screen.getByRole('checkbox'))

  tenant.data.posts = posts
  await showList('My team by task')
  const task = posts.find(({ content }) => content.title === 'Empty cabin 202')!
  task.content.title = 'a&b=c+d'
  fireEvent.change(screen.getByRole('textbox'), { target: { value: task.content.title } })
  await expect.poll(() => titles().join(), { timeout: 3000 }).toContain(task.content.title)
  expect(titles()).toHaveLength(1)
})

test('a task that was completed where it was opened leaves the list of open ones', async () => {
  const { tenant } = open('lena')
  await expect.poll(() => titles().length).toBeGreaterThan(0)
  const row = document.querySelector<HTMLElement>('[data-rows] button')!
  const title = row.querySelector('.row-title')!.textContent
  await userEvent.click(row)
  await within(await screen.findByRole('dialog')).findByText(title)
  tenant.data.posts.find(({ content }) => content.title === title)!.content.form.done!.value = 'Completed'
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => screen.queryByText(title)).toBeNull()
})

test('a manager looks beyond the team, and filters its members by their profiles', async () => {
  const { sent } = renderWithTenant(<TaskDashboard />, { userId: 5, start: '/tasks' }) // whose team is small
  await showList('My team by task')
  await userEvent.click(await screen.findByRole('checkbox'))
  const wanted = () => sent.flatMap(({ GetMyTeamTasks: asked }) => (asked ? JSON.stringify(asked) : []))
  await expect.poll(() => wanted().map((each) => each.includes('only_my_team=1'))).toEqual([true, false])

  await showList('My team by member')
  await screen.findByText('Idris Jensen')
  await press('Filter by profile')
  const dialog = within(await screen.findByRole('dialog'))
  await userEvent.click(await dialog.findByText('Add filter'))
  fireEvent.change(dialog.getByLabelText('Username'), { target: { value: 'goran' } })
  await userEvent.click(dialog.getByText('Confirm'))
  await expect.poll(() => screen.queryByText('Idris Jensen')).toBeNull()
  screen.getByText(/^Goran/)
})

test('a member’s row counts what its tasks show, once all of them are there', async () => {
  const { tenant, count } = open('head')
  await showList('My team by member')
  const row = () => within(screen.getByText('Lena Berg').closest<HTMLElement>('[data-rows] > *')!)
  await screen.findByText('Lena Berg')
  const [done, total] = row()
    .getByText(/\d+ of \d+/)
    .textContent!.match(/\d+/g)!
  const finished = tenant.data.posts.filter(({ content }) => /^(Clean|Paint) the anchor winch/.test(content.title))
  for (const { content } of finished) content.form.done!.value = 'Completed'
  await userEvent.click(row().getByRole('button', { name: /^Show tasks/ }))
  await expect.poll(() => titles().length).toBe(30)
  while (titles().length < Number(total)) {
    expect(count('GetMyTeamUsers')).toBe(1)
    const before = titles().length
    await press('Load more tasks')
    await expect.poll(() => titles().length).toBeGreaterThan(before)
  }
  await row().findByText(new RegExp(`${Number(done) + finished.length} of ${total}`))
  expect(count('GetMyTeamUsers')).toBe(2)
})

test('a member’s row reads their tasks once it is opened, and anew at each opening', async () => {
  const { tenant, client, count } = open('head')
  await showList('My team by member')
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Lena Berg' } })
  await expect.poll(() => screen.queryAllByRole('button', { name: /^Show tasks/ }).length, { timeout: 3000 }).toBe(1)
  const row = await button(/^Show tasks/)
  expect(count('GetTasksAssignedToUser')).toBe(0)
  tenant.reply('GetTasksAssignedToUser', { error: 'The sea is rough', times: 1 })
  await userEvent.click(row)
  await screen.findByText('The sea is rough')
  await press('Try again')
  await expect.poll(() => titles().length).toBe(30)
  await press(/^Hide tasks/)
  const before = count('GetTasksAssignedToUser')
  await userEvent.click(row)
  expect(count('GetTasksAssignedToUser')).toBe(before + 1)
  expect(screen.queryByText('Loading...')).toBeNull()

  const [deleted] = titles()
  const { id } = tenant.data.posts.find(({ content }) => deleted!.includes(content.title))!
  act(() => void client.cache.modify({ id: `Post:${id}`, fields: { deleted: () => true } }))
  await expect.poll(titles).not.toContain(deleted)
})
