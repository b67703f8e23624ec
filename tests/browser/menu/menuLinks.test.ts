/*
 * Creates two menu links for one group and opens them as a member of that group. What the server
 * sends to this member and to one outside the group is recorded from before the links exist, so a
 * leak to the outsider would be found. The plugin server's own list of requests shows which
 * parameters each linked page was given. The second link is created while its picture is still
 * being uploaded.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { administratorOf, openAs, openElsewhere } from '../member'
import { pickPicture } from '../pickPicture'
import { test } from '../test'

/** Letters of which no route can be made. */
const drawGreek = (random: () => number) =>
  Array.from({ length: 8 }, () => String.fromCharCode(0x3b1 + Math.floor(random() * 17))).join('')

/** All data that the server sends to a page. */
function listenTo(page: Page) {
  const told: string[] = []
  page.on('response', async (response) => {
    // A body may no longer be readable, for instance after the page has moved on; an empty text
    // then takes its place and the test goes on.
    if (response.headers()['content-type']?.includes('json')) told.push(await response.text().catch(() => ''))
  })
  page.on('websocket', (socket) => socket.on('framereceived', ({ payload }) => void told.push(`${payload}`)))
  // Searches at the time of the call, so texts that came in after the listener was set up count
  // too.
  return (text: string) => told.some((each) => each.includes(text))
}

test('new menu links reach those they are for, each with a page of its own that is told what was ticked', async ({
  page,
  browser,
  random,
  pluginPages,
  server: { tenant },
}) => {
  const { members, groups, plugins } = tenant.data
  const bridge = groups.find(({ name }) => name === 'Bridge')!
  const isMate = ({ groupIds }: (typeof members)[number]) => groupIds.includes(bridge.id)
  // Administrators, external members and those with an authType are left out, so the group makes
  // the difference between the two chosen.
  const readers = members.filter(
    ({ adminLevel, external, authType }) => adminLevel === 'none' && !external && !authType,
  )
  const [mate, other] = [readers.find(isMate)!, readers.find((member) => !isMate(member))!]
  // Each letter is one of 17 from U+03B1 to U+03C1: a draw of 0.5 gives the offset 8 and so
  // U+03B9.
  const [first, second] = [drawGreek(random), drawGreek(random)]

  const matePage = await openElsewhere(browser, tenant, mate, '/notifications')
  const otherPage = await openElsewhere(browser, tenant, other, '/notifications')
  // Set up before the links are created; the order, mate first and other second, is that of the
  // results below.
  const answers = [matePage, otherPage].map(listenTo)

  await openAs(page, tenant, administratorOf(tenant), '/plugin-manager')
  const dialog = page.getByRole('dialog', { name: 'New link' })
  const field = (name: string | RegExp) => dialog.getByRole('textbox', { name })
  const create = () => dialog.getByRole('button', { name: 'Create plugin' }).click()
  const startLink = async (address: string) => {
    await page.getByRole('button', { name: 'New link' }).click()
    await dialog.getByRole('switch', { name: 'Show more' }).click()
    await field('Link URL').fill(`${pluginPages.origin}/plugin-pages/${address}`)
    await dialog.getByRole('switch', { name: 'Show security settings' }).click()
    await dialog.getByRole('combobox', { name: 'Who can see this plugin' }).click()
    await page.getByRole('option', { name: /^Custom/ }).click()
    await dialog.getByRole('combobox', { name: 'Turn this plugin on for' }).fill(bridge.name)
    await page.getByRole('option', { name: bridge.name }).first().click()
  }

  await startLink('first')
  await field('Custom label').fill(first)
  // Nothing of a Greek label can go into the route, so only the common beginning is left.
  await expect.poll(() => field(/^Route/).inputValue()).toBe('/created/')
  await field(/^Route/).fill('rooms/12')
  await dialog.getByText('This is a reserved system route!').waitFor()
  await dialog.getByRole('checkbox', { name: /^Send session/ }).check()
  await dialog.getByRole('button', { name: 'Add param' }).click()
  // No field is clicked before: the new parameter must have taken the focus for its name.
  await page.keyboard.type('mail')
  await dialog.getByRole('combobox', { name: 'User property' }).click()
  await page.getByRole('option', { name: 'email' }).click()
  await create()
  await dialog.waitFor({ state: 'detached' })

  // The last words and the picture are still on their way.
  await startLink('second')
  const finishUpload = tenant.hold('POST /v2/attachments.json')
  await dialog.getByRole('button', { name: 'Add image' }).click()
  await pickPicture(page, 'Upload file', 256, 256)
  await dialog.getByRole('progressbar').waitFor()
  // Label and button are used while the upload is held, and both must still count when it ends.
  await field('Custom label').fill(second)
  await create()
  // Read while the second link is still waiting. With 7 plugins the first new link has index 6, so
  // slice(6) later gives exactly the two new ones.
  const count = plugins.length
  finishUpload()
  await dialog.waitFor({ state: 'detached' })
  expect(plugins.slice(count - 1).map(({ label, options }) => [label, options])).toEqual([
    [first, expect.objectContaining({ routeAlias: '/created/' })],
    [second, expect.objectContaining({ routeAlias: '/created/2', iconUrl: expect.stringContaining('/uploads/') })],
  ])

  const told = (name: string) => {
    // The latest request counts, and none yet gives undefined, which keeps the poll going.
    const request = pluginPages.requests.findLast(({ url }) => url.includes(`/${name}`))
    return request && Object.fromEntries(new URL(request.url).searchParams)
  }
  await matePage.getByRole('link', { name: first }).click()
  await expect.poll(() => told('first')).toEqual({ mail: mate.email, shared_key: expect.any(String) })
  await matePage.getByRole('link', { name: second }).click()
  // Nothing was ticked for this link, so its address carries no parameters at all.
  await expect.poll(() => told('second')).toEqual({})

  await otherPage.reload()
  // A link known to be in the menu shows that the menu has come, so that the missing ones are
  // truly missing.
  await otherPage.getByRole('link', { name: 'Calendar' }).first().waitFor()
  const hasHeard = (text: string) => answers.map((heard) => heard(text))
  expect(hasHeard('includeUserGroupIds')).toEqual([false, false])
  expect([hasHeard(first), hasHeard(second)]).toEqual([
    [true, false],
    [true, false],
  ])

  const keys = (await page.context().cookies()).filter(({ name }) => name.endsWith('_key'))
  // Without this count the loop below would pass for want of any key to look for.
  expect(keys).toHaveLength(2)
  const shown = await page.content()
  for (const { value } of keys) expect(shown).not.toContain(value)
})
