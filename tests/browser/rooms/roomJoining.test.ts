/*
 * Has Ben join a public room twice: the first try is refused by the server, the second succeeds.
 * The header may show him as a member while the answer is open, but the welcome has to wait for
 * it. Then he subscribes to one folder after another, and a reload must bring back the same state.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('who joins a public room is told what the server says, subscribes folder by folder, and finds all of it again', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const room = tenant.data.rooms.find(({ name }) => name === 'Summer regatta')!
  room.name = drawWords(random, 2)
  for (const folder of room.folders) folder.name = drawWords(random, 2)
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
  const header = page.getByRole('heading', { name: room.name, level: 1 }).locator('..')
  const join = async () => {
    await button('Join this room').click()
    await button('Confirm').click()
  }
  const welcome = page.getByText('You are now a member of this room')
  const refusal = page.getByRole('alert')

  // The size has to be set before the page opens and the header is measured by any click.
  await page.setViewportSize({ width: 1280, height: 1100 }) // all in view: a scroll would collapse the header under the click
  await openAs(page, tenant, ben, `/rooms/${room.id}`)
  await header.waitFor()
  expect(tenant.received('GetRoomWithoutMembers')).toHaveLength(1)
  await page.getByRole('tab', { name: 'Settings' }).click()

  // Held with an error, so the page can be looked at before and after the refusal. The header
  // already offers "Subscribe" in between and has to go back to "Join".
  const answer = tenant.hold('JoinRoom', { error: 'The room is full' })
  await join()
  await header.getByRole('button', { name: 'Subscribe' }).waitFor()
  expect(await welcome.count()).toBe(0)
  answer()
  await refusal.waitFor()
  await header.getByRole('button', { name: 'Join' }).waitFor()
  expect(await welcome.count()).toBe(0)
  await expectProblems(problems, /The room is full/)

  await join()
  await welcome.waitFor()
  // The old refusal must not stay beside the welcome.
  await refusal.waitFor({ state: 'detached' })
  await button('Leave this room').waitFor()
  expect(await button('Join this room').count()).toBe(0)

  for (const { name } of room.folders) {
    // The header says "Subscribe" as long as a folder is left. With two folders it is still there
    // before the second press, and "Subscribed" comes after it.
    await header.getByRole('button', { name: 'Subscribe', exact: true }).waitFor()
    await button(`Subscribe to this folder: ${name}`).click()
    await page.getByText(`Subscribed to “${name}”`).waitFor()
  }
  const expectAll = async () => {
    await header.getByRole('button', { name: 'Subscribed' }).waitFor()
    await button('Leave this room').waitFor()
    expect(await button(/^End the subscription of this folder/).count()).toBe(room.folders.length)
  }
  await expectAll()
  await page.reload()
  await expectAll()
})
