/*
 * Opens three group dialogs through the modal hook, one in each test, and works them as a member
 * does, by roles and names. Where the answers matter, a tenant is prepared before `open` renders.
 * The outcome is then read from the screen, the tenant's data, the requests in `sent` or the
 * history.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useEffect } from 'react'
import { createGroup } from 'tenant/src/data/groups'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ModalTypes, useModal } from '../useModal'

interface OpenerProps {
  type: ModalTypes
  /** Of the body. */
  props: object
}
/**
 * The effect opens the dialog without a click. `props` must keep its identity between renders, as
 * it does in the one element that `open` makes, or the dialog would be opened anew. What
 * `openModal` returns becomes the effect's cleanup.
 */
function Opener({ type, props }: OpenerProps) {
  const { openModal } = useModal()
  useEffect(() => openModal(type, { title: 'A group', permanent: true }, props), [openModal, type, props])
  return null
}
const open = (type: ModalTypes, props: object, tenant = createTenant()) =>
  renderWithTenant(<Opener type={type} props={props} />, { tenant })
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))

test.each([
  ['local', 'Members', { settings: false, members: true }],
  ['userAttributes', 'Settings', { settings: true, members: false }],
])('a group of type %s is copied with its rooms and its own %s', async (type, ownPart, sentParts) => {
  const onConfirm = vi.fn()
  const tenant = createTenant()
  // The cast only satisfies the compiler: the group keeps the row's type, such as
  // 'userAttributes'.
  tenant.data.groups = [createGroup(2, 'Anglers', type as 'local')]
  const { sent } = open(ModalTypes.cloneGroup, { groupId: 2, name: 'Anglers', type, onConfirm }, tenant)
  const box = (name: string) => screen.getByRole<HTMLInputElement>('checkbox', { name })
  const name = await screen.findByDisplayValue('Anglers [CLONE]')
  const confirm = () => screen.queryByRole('button', { name: 'Confirm' })
  expect(screen.getAllByRole('checkbox')).toHaveLength(3)
  expect(confirm()).toBeNull()
  // "All" follows the two parts: Rooms alone leaves it off, both turn it on, and losing Rooms
  // turns it off again. A click on it then brings Rooms back.
  await userEvent.click(box('Rooms'))
  expect(box('All').checked).toBe(false)
  await userEvent.click(box(ownPart))
  expect(box('All').checked).toBe(true)
  await userEvent.click(box('Rooms'))
  expect(box('All').checked).toBe(false)
  await userEvent.click(box('All'))
  expect(box('Rooms').checked).toBe(true)
  await userEvent.clear(name)
  expect(confirm()).toBeNull()
  // Refused once only, so the second attempt below gets the tenant's own answer, which adds the
  // copy to its groups.
  tenant.reply('CloneGroup', { error: 'The sea is rough', times: 1 })
  await userEvent.type(name, 'Divers{Enter}')
  await screen.findByText('The sea is rough')
  expect(onConfirm).not.toHaveBeenCalled()
  await press('Confirm')
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  expect(onConfirm).toHaveBeenCalledOnce()
  expect(tenant.data.groups.map(({ name }) => name)).toEqual(['Anglers', 'Divers'])
  // "All" doesn't claim a part that the type lacks: a local group sends `all`, `rooms` and
  // `members` as true, but `settings` as false.
  const cloneDetails = { all: true, rooms: true, ...sentParts }
  expect(sent.at(-1)).toEqual({ CloneGroup: { input: { groupId: 2, type, name: 'Divers', cloneDetails } } })
})

test('from a synchronised group the way leads to the settings of its directory', async () => {
  const { history } = open(ModalTypes.groupSyncCheck, { syncSettingId: 7 })
  await press('Take me there')
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  const { pathname, search, hash } = history.location
  expect(pathname + search + hash).toBe('/membermanagement?syncSettingId=7#external-sync')
})

test('a plugin is listed by the most telling name that it has', async () => {
  const tenant = createTenant()
  // One row for each step of the fallback: the label 'Log book' wins over the value 'log', a null
  // label gives way to 'tides', and without a value an empty label gives way to the type,
  // 'Weather'.
  const plugins = [
    { id: 1, type: 'MenuLink', value: 'log', label: 'Log book' },
    { id: 2, type: 'MenuLink', value: 'tides', label: null },
    { id: 3, type: 'Weather', value: null, label: '' },
  ].map((plugin) => ({ __typename: 'GroupPlugin', iconName: null, iconUrl: null, ...plugin }))
  const cursor = { __typename: 'Cursor', page: 1, lastId: 3, hasMore: false }
  tenant.reply('GetGroupPlugins', {
    body: { data: { getGroupPlugins: { __typename: 'GroupPluginsResponse', plugins, cursor } } },
  })
  open(ModalTypes.groupPlugins, { groupId: 2, pluginCount: 3 }, tenant)
  await screen.findByText('3 plugins')
  await expect
    .poll(() => screen.queryAllByText(/^ID: /).map(({ parentElement }) => parentElement!.textContent))
    .toEqual(['ID: 1Log book', 'ID: 2tides', 'ID: 3Weather'])
  await press('Close')
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
})
