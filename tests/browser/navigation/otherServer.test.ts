/*
 * Runs the client against a server whose types bear other names, on two journeys. The first goes
 * from signing in through a room, a comment and a private post to the tasks; the second copies one
 * member's permissions to another. Both pick their members and rooms from tenant.data, and the
 * published post and the copied rights are checked there too, so a screen that merely looks right
 * isn't enough.
 */
import type { Tenant } from 'tenant/src/tenant'
import { afterAll, expect, vi } from 'vitest'
import { conversationOf } from '../conversation'
import { listOf } from '../feed'
import { administratorOf, openAs } from '../member'
import { signIn } from '../page'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'

type Member = Tenant['data']['members'][number]
type Room = Tenant['data']['rooms'][number]

// Before the server of this file begins: its types have names that the client has never heard.
vi.stubEnv('RENAME_TYPES', 'yes')
afterAll(() => void vi.unstubAllEnvs())

test('a member signs in, reads, comments, writes to an address and finds their tasks', async ({
  page,
  look,
  random,
  server: { tenant },
}) => {
  const { members, rooms, posts } = tenant.data
  const lena = members.find(({ username }) => username === 'lena.berg')!
  const refit = rooms.find(({ name }) => name === 'Refit')!
  // Taken from the data, so that the mark "Owner" is looked for in the row of somebody who does
  // own the room.
  const owner = members.find(({ id }) => refit.ownerIds.includes(id))!
  const goTo = (name: string) => page.getByRole('link', { name, exact: true }).click()
  const { rows, row } = listOf(page)
  await page.goto('/')
  await signIn(page, look, lena)
  await rows.first().waitFor()

  await goTo('Refit')
  await page.getByRole('tab', { name: 'Members' }).click()
  await row(owner.displayName).getByText('Owner', { exact: true }).waitFor()
  await page.getByRole('tab', { name: 'Posts' }).click()
  await rows.first().click()
  const { write, press, comment } = conversationOf(page)
  const words = drawWords(random)
  await write(words)
  await press('Comment')
  await comment(words).getByRole('button', { name: 'Like', exact: true }).waitFor()

  const { drawer, title, open, close, expectClosed, press: pressInDrawer } = writingOf(page)
  const address = `${drawWords(random, 1)}@elsewhere.example`
  const heading = drawWords(random)
  await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
  await drawer.getByRole('tab', { name: 'Private' }).click()
  await drawer.getByRole('combobox', { name: 'To' }).fill(address)
  await page.keyboard.press('Enter')
  await title.fill(heading)
  // Closing and opening again sends the post through its kept draft, so the address has to survive
  // that before it is published.
  await close('Keep draft')
  await open(heading)
  await drawer.getByText(address).waitFor()
  await pressInDrawer('Publish')
  await expectClosed()
  expect(posts.find(({ content }) => content.title === heading)).toMatchObject({
    draft: false,
    recipientEmails: [address],
  })

  await goTo('My tasks')
  await page.getByRole('main').getByRole('button', { name: 'Refit >' }).first().waitFor()
})

test('who gets the rights of a member who owns one of two rooms owns that one alone', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, rooms } = tenant.data
  // The last two members without an administrator's level; the casts hold as long as there are two
  // such members and two rooms.
  const [from, to] = members.filter(({ adminLevel }) => adminLevel === 'none').slice(-2) as [Member, Member]
  const [owned, joined] = rooms as [Room, Room]
  for (const member of [from, to]) {
    member.displayName = drawWords(random, 2)
    // Takes both members out of every room first, so that the rights the second has at the end
    // come from the copying.
    for (const room of rooms)
      for (const list of ['memberIds', 'ownerIds'] as const) room[list] = room[list].filter((id) => id !== member.id)
  }
  // The first member joins both rooms but owns one, which tells the copying of ownership apart
  // from that of membership.
  for (const room of [owned, joined]) room.memberIds.push(from.id)
  owned.ownerIds.push(from.id)

  await openAs(page, tenant, administratorOf(tenant), '/membermanagement#copy-member-permissions')
  for (const [picker, { displayName }] of [
    ['Copy permissions from', from],
    ['Copy them to', to],
  ] as const) {
    await page.getByRole('combobox', { name: picker }).fill(displayName)
    await page.getByRole('option', { name: displayName }).click()
  }
  await page.getByRole('checkbox', { name: joined.name, exact: true }).waitFor()
  await page.getByRole('button', { name: 'Copy permissions' }).click()
  await page.getByText('Added. It may take').waitFor()
  // A filter keeps the order of rooms, and these two are its first, so the lists can be compared
  // as they stand.
  expect(rooms.filter(({ memberIds }) => memberIds.includes(to.id))).toEqual([owned, joined])
  expect(rooms.filter(({ ownerIds }) => ownerIds.includes(to.id))).toEqual([owned])
})
