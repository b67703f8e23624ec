/*
 * One member's page shows what reaches it from outside: the status of others, a lost connection
 * and calls. The first test changes a status on a second page, then drops the sockets and changes
 * another one straight in the tenant. The second goes offline and back, waits until the page
 * listens again and only then publishes calls, which would otherwise be lost. Their notices must
 * stay readable without covering the buttons beneath.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs, openElsewhere } from '../member'
import { chooseInProfileMenu } from '../page'
import { forgiveProblems, test, UNREACHABLE } from '../test'

test('a member who changes their status is seen so by another', async ({ browser, page, server: { tenant } }) => {
  const [ada, ben, , , eva] = tenant.data.members
  await openAs(page, tenant, ada!)
  /** In Ada's menu, beside the chat with the other. */
  const seeStatus = ({ displayName }: (typeof tenant.data.members)[number], status: string, timeout?: number) =>
    page
      .getByRole('navigation', { name: 'Menu' })
      .getByRole('link', { name: displayName })
      .getByRole('img', { name: status, exact: true })
      .waitFor({ timeout })
  await seeStatus(ben!, 'Available')

  const bensPage = await openElsewhere(browser, tenant, ben!)
  // Ben starts as available, so the round ends there: each step differs from the one before, and
  // none can pass on an old picture. The short limit of two seconds demands that the change comes
  // live.
  for (const [row, status] of Object.entries({ busy: 'Busy', away: 'Away', available: 'Available' })) {
    await chooseInProfileMenu(bensPage, `Set ${row}`)
    await seeStatus(ben!, status, 2000)
  }
  // The change is made right after the sockets are gone, so the page must connect again or read
  // anew to see it.
  tenant.dropSockets()
  tenant.rootValue.updateUserActivity({ userId: eva!.id, input: { action: 'phone_call' } })
  await seeStatus(eva!, 'On voice call')
  await bensPage.context().close()
})

test('a lost connection and calls are told above every screen', async ({
  context,
  page,
  problems,
  server: { tenant },
}) => {
  await openAs(page, tenant, tenant.data.members[0]!)
  // dialogs get their code once the page has nothing else to do
  await page.waitForFunction(() => performance.getEntriesByType('resource').some(({ name }) => /ModalEntry/.test(name)))
  // From here on no more code can be loaded, which is why the dialogs' code had to be there first.
  await context.setOffline(true)
  const notice = page.getByRole('dialog').getByText(tenant.data.languageMap.offline_message!)
  await notice.waitFor()
  await page.keyboard.press('Escape')
  // Taken while still offline, so that exactly one new connection can be expected later.
  const connections = tenant.received('websocket').length
  await context.setOffline(false)
  await page.getByText('You are back online').waitFor()
  forgiveProblems(problems, UNREACHABLE)
  await notice.waitFor({ state: 'detached' })
  // the old connection may have died unnoticed
  await expect.poll(() => tenant.received('websocket').length).toBe(connections + 1)
  await expect.poll(() => tenant.events.count('videoChatUpdated')).toBe(1)

  const room = tenant.data.chats[0]!
  const call = { appId: 7, userId: 1, roomId: room.id, userAction: 'join' }
  // The number serves as id, as count and as index of the caller, so two different members give
  // two separate notices for one room.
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
  await page.getByRole('link', { name: 'Calendar' }).click()
  // A trial click does all but the click: it waits until the element can be hit, and fails if a
  // notice lies over it.
  await page.getByRole('tab', { name: 'Week' }).click({ trial: true })
  await page.getByRole('link', { name: 'Crew dinner' }).click()
  // Wide and narrow layouts put the notices in different surroundings, so both are tried.
  for (const width of [1280, 390]) {
    await page.setViewportSize({ width, height: 800 })
    await page.getByRole('button', { name: 'Start video call in this room' }).click({ trial: true })
    await page.getByRole('textbox', { name: /^Type/ }).click({ trial: true })
  }
  // Following one notice into the room has to clear the other as well, since both belong to that
  // room.
  await page.getByRole('button', { name: 'View room messages' }).first().click()
  await expect.poll(() => notices.count()).toBe(0)
  expect(new URL(page.url()).pathname).toBe(`/rooms/${room.id}/chat`)
})
