/*
 * Tests the search on its own through `filterForms`, then the whole list as an administrator would
 * use it. `open` draws the list at its route against a made-up tenant and returns helpers to press
 * buttons and to read the names on the cards. The tests prepare that tenant by changing its data
 * or by setting a reply that fails once.
 */
import { screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { FormList } from '.'
import { filterForms } from './FormList'

// The id is matched as text at any place, so '12' finds 12, 112 and 120. 'TASK' finds 112 by its
// type, whatever the case. 'null' finds nothing, although one form has no type and another no
// name.
test.each([
  ['', [12, 112, 120, 3]],
  ['TASK', [112]],
  ['daily', [12]],
  ['12', [12, 112, 120]],
  ['null', []],
])('the search "%s" finds the forms %j', (searchText, ids) => {
  const forms = [
    { id: 12, name: 'Daily', type: 'discussion' },
    { id: 112, name: 'Work', type: 'task' },
    { id: 120, name: 'Log', type: null },
    { id: 3, name: null, type: 'video' },
  ]
  expect(filterForms({ searchText, forms }).map(({ id }) => id)).toEqual(ids)
})

function open(tenant = createTenant()) {
  const drawn = renderWithTenant(<FormList />, { tenant, start: '/forms', userId: 3 })
  const press = async (name: string | RegExp) => userEvent.click(await screen.findByRole('button', { name }))
  // `hidden` includes the cards that an open dialog hides from the accessibility tree; without it
  // the list would seem empty at such times.
  const names = () => screen.queryAllByRole('group', { hidden: true }).map((card) => card.getAttribute('aria-label'))
  return { ...drawn, press, names }
}

test('a list that could not be read says so; the search finds forms, and new ones start from those', async () => {
  const tenant = createTenant()
  // The first read fails and the next one succeeds, which is what "Try again" needs.
  tenant.reply('GetForms', { error: 'The sea is rough', times: 1 })
  const { press, names } = open(tenant)
  await screen.findByText('The sea is rough')
  await press('Try again')
  await expect.poll(names).toContain('Task')
  expect(names()).not.toContain('Private Post')
  const profile = within(screen.getByRole('group', { name: 'Profile' }))
  // The profile form can be edited but neither copied nor deleted.
  expect(profile.getAllByRole('button').map(({ title }) => title)).toEqual(['Edit: Profile'])

  await userEvent.type(screen.getByRole('textbox'), 'POLI')
  expect(names()).toEqual(['Policy'])
  await expect.poll(() => screen.getByRole('status').textContent).toBe('1 result')
  await press('New form')
  // The dialog for a new form offers what the search has left, not the full list.
  await expect
    .poll(() => screen.queryAllByTitle(/^Start from/).map(({ title }) => title))
    .toEqual(['Start from “Policy”'])
})

test('a form that folders use asks before it is edited, any other one opens at once', async () => {
  const tenant = createTenant()
  const { data } = tenant
  const [task, policy, log] = ['Task', 'Policy', 'Log'].map((name) => data.forms.find((form) => form.name === name)!)
  policy!.type = ''
  const [room] = data.rooms
  // Sixty folders with ids from 9000 to 9059, more than the fifty up to which the question gives
  // an exact count.
  const folders = Array.from({ length: 60 }, (_, place) => ({ ...room!.folders[0]!, id: 9000 + place }))
  // Empties all rooms first, so that the folders set up here are the only ones in them.
  for (const each of data.rooms) each.folders = []
  room!.folders = folders.map((folder) => ({ ...folder, formId: task!.id }))
  // Of three folders for Policy, the first stays in the room under the id 8000 and the other two
  // are listed as deleted. Log gets a single folder, which is deleted as well.
  const [kept, ...deleted] = folders.slice(0, 3).map((folder) => ({ ...folder, formId: policy!.id }))
  room!.folders.push({ ...kept!, id: 8000 })
  data.deletedFolders = [...deleted, { ...kept!, formId: log!.id }].map((folder) => ({
    ...folder,
    deleted: true,
    room: room!,
  }))

  const { press, history } = open(tenant)
  const path = () => history.location.pathname
  await press('Edit: Task')
  await screen.findByText(/is used by 50\+ folders \. .* in the folders\.$/)
  // The count stops at "50+", yet all sixty folders are listed as links.
  expect(screen.getAllByRole('link')).toHaveLength(60)
  await press('Cancel')

  await press('Edit: Policy')
  // The three are the one in the room and the two deleted ones. `getByRole` in the next step fails
  // on more than one match, so it also shows that just the folder in the room is a link.
  await screen.findByText(/^This form \(Policy\) is used by 3 folders \. /)
  await userEvent.click(screen.getByRole('link'))
  expect(`${path()}${history.location.search}`).toBe(`/rooms/${room!.id}?folder=8000`)
  // Following the link closes the dialog without a press on Cancel.
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()

  history.push('/forms')
  await press('Edit: Log')
  // A deleted folder alone doesn't make a form count as used, so Log opens without the question.
  await expect.poll(path).toBe(`/forms/${log!.id}`)
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
})

test('a form that a colleague has deleted first counts as deleted', async () => {
  const { tenant, press, names } = open()
  const log = tenant.data.forms.find(({ name }) => name === 'Log')!
  // Moves the folders that use Log to another form; otherwise the dialog would name them and offer
  // no deletion.
  for (const { folders } of tenant.data.rooms)
    for (const folder of folders) if (folder.formId === log.id) folder.formId = 1
  await press('Delete: Log')
  const confirm = await screen.findByRole('button', { name: 'Delete form' })
  // Comes after the dialog has read the form, so the request to delete meets one that is already
  // gone.
  Object.assign(log, { deleted: true })
  await userEvent.click(confirm)
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  // No failure is reported, and the card disappears as after an ordinary deletion.
  expect(screen.queryByText(/^The form could not be deleted/)).toBeNull()
  await expect.poll(names).not.toContain('Log')
  expect(names()).toContain('Task')
})
