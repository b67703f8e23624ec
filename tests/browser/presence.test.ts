/*
 * Checks what a page learns over its socket: the status of others, the loss and return of the
 * connection, and calls in rooms. One test has two members at the same workbench and then changes
 * a third at the server; the other takes a single page offline and back. In both the news must
 * still arrive after the connection was broken, so the page has to subscribe anew by itself.
 */
import { expect } from 'vitest'
import { expectSound } from './accessibility'
import { signIn } from './page'
import { forgiveProblems, test, UNREACHABLE } from './test'
import { openWorkbench } from './workbench'

test('a member who changes their status is seen so by another', async ({ browser, page, look, server }) => {
  const { tenant, url } = server
  await openWorkbench(page, look, tenant, 'presence')
  const ben = await browser.newPage({ baseURL: url })
  await ben.goto('/')
  await signIn(ben, look, tenant.data.members[1]!)
  await ben.goto('/workbench/presence')
  // Pairs the name of the button that one member presses with the status that the other page must
  // show within a second.
  for (const [action, status] of Object.entries({ busy: 'Busy', away: 'Away', online: 'Available' })) {
    await ben.getByRole('button', { name: action, exact: true }).click()
    await page.getByTitle('Ben').getByRole('img', { name: status, exact: true }).waitFor({ timeout: 1000 })
  }
  // The change follows right upon the drop, so the page has to catch up with something that
  // happened around the time it had no connection.
  tenant.dropSockets()
  tenant.rootValue.updateUserActivity({ userId: 3, input: { action: 'phone_call' } })
  await page.getByTitle('Chiara').getByRole('img', { name: 'On voice call' }).waitFor()
  await ben.close()
})

test('a lost connection and calls are told above every screen', async ({
  context,
  page,
  look,
  problems,
  server: { tenant },
}) => {
  await page.goto('/')
  await signIn(page, look, tenant.data.members[0]!)
  await page.waitForLoadState('networkidle')
  await context.setOffline(true)
  const notice = page.getByRole('dialog').getByText(tenant.data.languageMap.offline_message!)
  await notice.waitFor()
  await page.keyboard.press('Escape')
  // Counted while offline, so that exactly one new connection can be demanded after the return.
  const connections = tenant.received('websocket').length
  await context.setOffline(false)
  await page.getByText('You are back online').waitFor()
  forgiveProblems(problems, UNREACHABLE)
  await notice.waitFor({ state: 'detached' })
  // the old connection may have died unnoticed
  await expect.poll(() => tenant.received('websocket').length).toBe(connections + 1)
  // An event that is published before the page has subscribed would reach nobody. More than one
  // subscription would mean that the old one is still there.
  await expect.poll(() => tenant.events.count('videoChatUpdated')).toBe(1)

  const room = tenant.data.rooms[0]!
  const call = { appId: 7, userId: 1, roomId: room.id, userAction: 'join' }
  // Two calls with the ids 1 and 2 in the same room, begun by different members. They must give
  // two notices, and opening the room from one must leave the other.
  for (const userCount of [1, 2])
    tenant.events.publish('videoChatUpdated', {
      ...call,
      id: userCount,
      userCount,
      actionUser: tenant.data.members[userCount],
    })
  const notices = page.getByText(`"${room.name}" room call`)
  await expect.poll(() => notices.count()).toBe(2)
  await expectSound(page, page.locator('.toast-container'), 'call notices')
  await page.getByRole('button', { name: 'View room messages' }).first().click()
  await expect.poll(() => notices.count()).toBe(1)
  expect(new URL(page.url()).pathname).toBe(`/rooms/${room.id}/chat`)
})
