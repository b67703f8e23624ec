/*
 * Checks how a room's member list is saved: the page asks the server for the address of a file and
 * downloads it in the same window. The answers are set one after another: held, null, an address
 * at another host, and one that is not found. After a failure the next press must work again and
 * take the message away.
 */
import { createPlugin } from 'tenant/src/data/plugins'
import { expect } from 'vitest'
import { openAs } from '../member'
import { expectProblems, test } from '../test'

test('the list of a room’s members is saved without a new window, from any host, or it is said why not', async ({
  page,
  context,
  problems,
  server: { tenant },
}) => {
  tenant.data.plugins.push(createPlugin(901, 'RouteLinkRoomMemberExport'))
  const [, ben] = tenant.data.members
  await openAs(page, tenant, ben!, '/rooms/1/details')
  const button = page.getByRole('button', { name: 'Export member list' })
  const press = () => button.click()
  const saveFile = async () => {
    // Waited for before the press, since a download that begins at once would be missed otherwise.
    const saved = page.waitForEvent('download')
    await press()
    return (await saved).url()
  }
  const answer = (getRoomUsersCSV: string | null) =>
    tenant.reply('GetRoomUsersCSV', { body: { data: { getRoomUsersCSV } }, times: 1 })
  const failure = page.getByText(/^The list of members could not be saved/)

  const goOn = tenant.hold('GetRoomUsersCSV')
  const saved = page.waitForEvent('download')
  await press()
  await button.and(page.locator('[aria-busy=true]')).waitFor()
  // Pressed a second time while the first request is held. The button is marked busy, so no second
  // request may reach the server.
  await press()
  goOn()
  const address = (await saved).url()
  expect(tenant.received('GetRoomUsersCSV')).toHaveLength(1)

  answer(null)
  await press()
  await failure.waitFor()
  // The same file under another host name, which makes it a different origin for the browser; the
  // download must work there too.
  const elsewhere = address.replace('localhost', '127.0.0.1')
  answer(elsewhere)
  expect(await saveFile()).toBe(elsewhere)
  await failure.waitFor({ state: 'detached' })

  answer(elsewhere.replace('.csv', '.gone'))
  await press()
  await failure.waitFor()
  await expectProblems(problems, /404/)
  // Counts the pages of the whole context, so a window opened by one of the downloads would show
  // here.
  expect(context.pages()).toEqual([page])
})
