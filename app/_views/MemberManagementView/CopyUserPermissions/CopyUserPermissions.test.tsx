/*
 * Works the whole form as an administrator would, against a tenant in memory, and compares the
 * input of the copy requests with the tenant's own data. The tests pick a source, tick or untick
 * boxes, pick a target and press the button. Some hold an answer back or replace it by an error,
 * to see that the button stays disabled while something about the source is unknown and busy while
 * a copy is under way.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { fetchPicker } from '~/_components/AutoComplete/AutoComplete'
import CopyUserPermissions from '.'

beforeAll(fetchPicker)

const BEN = 2
const CHIARA = 3
const DMITRI = 4

async function open(tenant = createTenant()) {
  const { sent } = renderWithTenant(<CopyUserPermissions />, { tenant })
  const pick = async (picker: 'Copy permissions from' | 'Copy them to', name: string) => {
    const field = await screen.findByRole('combobox', { name: picker })
    await userEvent.click(field)
    await userEvent.paste(name)
    await userEvent.click(await screen.findByRole('option', { name: new RegExp(name) }))
  }
  const button = screen.getByRole<HTMLButtonElement>('button', { name: 'Copy permissions' })
  // Picks the copy requests out of everything sent, in order, so a test can also tell how many
  // there were.
  const copies = () => sent.flatMap(({ CopyUserPermissions }) => (CopyUserPermissions ? [CopyUserPermissions] : []))
  return { tenant, pick, button, copies }
}
const box = (name: string) => screen.findByLabelText<HTMLInputElement>(name)

test('what is ticked is sent, in view or not, but no system group', async () => {
  const { tenant, pick, button, copies } = await open()
  const { members, groups, rooms } = tenant.data
  const ben = members.find(({ id }) => id === BEN)!
  const local = groups.find(({ type }) => type === 'local')!
  // One group of each sort: only the local one may turn up in the request.
  ben.groupIds = [groups.find(({ type }) => type !== 'local')!.id, local.id]
  // Three fates for the rooms: the first is unticked and drops out, the second has its owner box
  // switched, and the others are left alone and go along as they are.
  const [first, second, ...others] = rooms.filter(({ memberIds }) => memberIds.includes(BEN))

  await pick('Copy permissions from', 'Ben')
  await userEvent.click(await box('Member'))
  await userEvent.click(await box(first!.name))
  await userEvent.click(await box(`Owner: ${second!.name}`))
  for (const _ of ['off', 'on']) await userEvent.click(await box(second!.name)) // leaves the box beside it alone
  // Filters the list by the id of the second room. The first room leaving the view shows that the
  // filter works, and the others must be sent although they may be out of view.
  await userEvent.type(screen.getByRole('textbox'), `${second!.id}`)
  await waitFor(() => expect(screen.queryByLabelText(first!.name)).toBeNull())
  await pick('Copy them to', 'Dmitri')
  await userEvent.click(button)
  await screen.findByText(/^Added/)
  const isOwner = ({ ownerIds }: (typeof rooms)[number]) => ownerIds.includes(BEN)
  expect(copies()).toEqual([
    {
      input: {
        fromUserId: BEN,
        toUserId: DMITRI,
        accountRole: 'none',
        groupIds: [local.id],
        rooms: [
          { id: second!.id, isAdmin: !isOwner(second!) },
          ...others.map((room) => ({ id: room.id, isAdmin: isOwner(room) })),
        ],
      },
    },
  ])
})

test('nobody becomes a super administrator by a copy', async () => {
  const { pick, button, copies } = await open()
  await pick('Copy permissions from', 'Ada')
  await pick('Copy them to', 'Dmitri')
  const role = await box('Super Admin')
  expect([role.disabled, role.checked]).toEqual([true, false])
  await screen.findByText('Account role (will be copied as App Admin)')
  await waitFor(() => expect(button.disabled).toBe(false))
  await userEvent.click(button)
  await waitFor(() => expect(copies()[0]).toMatchObject({ input: { fromUserId: 1, accountRole: 'app' } }))
})

test('nothing of an earlier source reaches the target, neither its rights nor what was ticked for it', async () => {
  const { tenant, pick, button, copies } = await open()
  const { members, groups, rooms } = tenant.data
  const [bens, shared, chiaras] = groups.filter(({ type }) => type === 'local').map(({ id }) => id)
  members.find(({ id }) => id === BEN)!.groupIds = [bens!, shared!]
  members.find(({ id }) => id === CHIARA)!.groupIds = [shared!, chiaras!]
  const room = rooms.find(({ memberIds }) => [BEN, CHIARA].every((id) => memberIds.includes(id)))!
  room.ownerIds = []

  await pick('Copy permissions from', 'Chiara')
  await userEvent.click(await box(`Owner: ${room.name}`))
  await userEvent.click(await box(groups.find(({ id }) => id === shared)!.name))
  await pick('Copy them to', 'Dmitri')
  await waitFor(() => expect(button.disabled).toBe(false))

  const answers = ['GetMemberProfile', 'GetRoomList'].map((name) => tenant.hold(name))
  await pick('Copy permissions from', 'Ben')
  for (const [index, shown] of ['Member', room.name].entries()) {
    expect(button.disabled).toBe(true)
    answers[index]!()
    await box(shown)
  }
  await userEvent.click(button)
  await screen.findByText(/^Added/)
  expect(copies()).toEqual([
    {
      input: {
        fromUserId: BEN,
        toUserId: DMITRI,
        accountRole: 'none',
        groupIds: [bens, shared],
        rooms: rooms
          .filter(({ memberIds }) => memberIds.includes(BEN))
          .map(({ id, ownerIds }) => ({ id, isAdmin: ownerIds.includes(BEN) })),
      },
    },
  ])
})

test('the button waits until all is known of the source, and a refusal is told', async () => {
  const { tenant, pick, button, copies } = await open()
  for (const name of ['GetMemberProfile', 'GetRoomList']) tenant.reply(name, { error: `No ${name}`, times: 1 })
  await pick('Copy permissions from', 'Ben')
  await pick('Copy them to', 'Dmitri')
  for (const name of ['GetMemberProfile', 'GetRoomList']) {
    await screen.findByText(`No ${name}`)
    expect(button.disabled).toBe(true)
    await userEvent.click(screen.getAllByRole('button', { name: 'Try again' })[0]!)
  }
  await waitFor(() => expect(button.disabled).toBe(false))

  tenant.reply('CopyUserPermissions', { body: { data: { copyUserPermissions: false } }, times: 1 })
  await userEvent.click(button)
  await screen.findByText('The server has refused this change')
  expect(screen.queryByText(/^Added/)).toBeNull()
  const answer = tenant.hold('CopyUserPermissions')
  await userEvent.click(button)
  expect(button.ariaBusy, 'or who picks the next target meanwhile would take it for done, too').toBe('true')
  answer()
  await screen.findByText(/^Added/)
  expect(copies()).toHaveLength(2)

  await pick('Copy permissions from', 'Dmitri')
  await screen.findAllByRole('checkbox', { name: /^Owner/ })
  expect(button.disabled).toBe(true)
  await pick('Copy them to', 'Ben')
  await waitFor(() => expect(button.disabled).toBe(false))
})
