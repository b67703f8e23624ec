/*
 * Two tests of what plugins add to a room. In the first, a member opens plugin pages by button,
 * which must get the member's key without leaving it in an address, the history or a referrer, and
 * then follows links to the posts written by and mentioning that member. In the second, an
 * administrator's approval is refused once and then accepted. Both prepare the tenant's data
 * before the page is opened.
 */
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { administratorOf, openAs } from '../member'
import { searchOf } from '../searching'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

const ROOM = 72
const LISTINGS = 77

test('a room of sales leads to its pages without showing a key, and to the posts about a member', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { pluginPages } = tenant
  const { plugins, members } = tenant.data
  // Plugins that are active already stay so; of the rest, the two types named here are switched
  // on.
  for (const plugin of plugins) plugin.active ||= ['SalesBoost', 'RoomDescriptionLinks'].includes(plugin.type)
  const member = members.find(({ id }) => id === 4)!
  // With a draw of 0.5 the name is “R&D #500000”. Both & and # have a meaning in addresses, so a
  // link that carried the name unescaped would lose part of it.
  member.displayName = `R&D #${Math.floor(random() * 1e6)}`
  const publish = (userId: number) =>
    publishPost(tenant, { userId, roomId: ROOM, folderId: LISTINGS, title: drawWords(random) })
  const [own, about] = [await publish(member.id), await publish(2)]
  about.content.mentions = [{ user_id: member.id }]

  /** What the page that a button opens has been told beside the member's key, which nothing else may show. */
  async function openedBy(button: string) {
    // The wait for the popup begins together with the click, since a popup that opened before
    // anyone listened would be missed.
    const [opened] = await Promise.all([page.waitForEvent('popup'), page.getByRole('button', { name: button }).click()])
    const told = opened.frameLocator('iframe').locator('#query')
    const [key, ...rest] = (await told.innerText()).split('\n')
    // The first line told must match the header of the latest settings request. It is taken off
    // here, so callers compare just the remaining lines.
    expect(key).toBe(`shared_key: ${tenant.received('GetMySettings').at(-1)!.headers['x-vexlo-shared-key']}`)
    const left = [
      opened.url(),
      await opened.evaluate(() => history.length),
      pluginPages.requests.at(-1)!.headers.referer,
    ]
    // The popup keeps a blank address and a single history entry, and the request for the plugin's
    // page carries no referrer.
    expect(left).toEqual(['about:blank', 1, undefined])
    await opened.close()
    return rest
  }
  await openAs(page, tenant, member, `/rooms/${ROOM}/posts/${own.id}`)
  expect(await openedBy('Send presentation')).toEqual([`post_id: ${own.id}`, 'tab: Send'])
  await page.getByRole('tab', { name: 'Settings' }).click()
  expect(await openedBy('Figures of our presentations')).toEqual([`loop_id: ${ROOM}`])

  await page.getByRole('link', { name: 'About this room' }).click()
  const { shown } = searchOf(page)
  await page.getByRole('link', { name: 'View posts you created' }).click()
  // The text searched for stays empty, because these links filter by member and not by words.
  await expect.poll(shown).toEqual(['', [own.content.title]])
  await page.goBack()
  await page.getByRole('link', { name: 'View posts where you were mentioned' }).click()
  await expect.poll(shown).toEqual(['', [about.content.title]])
})

test('an approval that is refused says why, and the next try leads to the post', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  tenant.data.plugins.find(({ type }) => type === 'ShowApproval')!.active = true
  const [title, reason] = [drawWords(random), drawWords(random)]
  // The post has to be one of this room whose form holds a date for an event.
  const { id, content } = tenant.data.posts.find(
    ({ roomId, content }) => roomId === ROOM && content.form.event_datetime,
  )!
  content.title = title
  await openAs(page, tenant, administratorOf(tenant), `/posts/${id}`)
  tenant.reply('ApprovePost', { error: reason, times: 1 })
  const approve = page.getByRole('button', { name: 'Approve' })
  await approve.click()
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  await approve.click()
  // The page began at the address of the post alone; approval must lead on to the one within its
  // room.
  await page.waitForURL(`**/rooms/${ROOM}/posts/${id}`)
  await page.getByRole('article').getByText(title).waitFor()
  // it fades; by itself it would go later than that
  await page.getByText(reason).waitFor({ state: 'detached', timeout: 3000 })
})
