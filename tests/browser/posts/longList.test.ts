/*
 * Checks that lists of posts keep up with the server without losing their place. One test
 * publishes private posts while their list is open. The other scrolls through 90 posts in pages of
 * 30, lets one page fail, and marks everything as read from the far end.
 */
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { countsOf, drawTitles, feedOf, listOf, makeUnread } from '../feed'
import { openAs } from '../member'
import { expectProblems, test } from '../test'

/** Writes a private post to a member. */
async function writeTo(tenant: Tenant, { id }: { id: number }, title: string) {
  const run = async (name: string, type: string, input: object) => {
    // The alias gives both mutations the same key in the answer, so the id can be read in one way.
    const query = `mutation ($input: ${type}!) { post: ${name}(input: $input) { id } }`
    const { data } = (await tenant.execute({ query, variables: { input } }, 2)) as { data: { post: { id: number } } }
    return data.post.id
  }
  const content = { title, form: { body: { name: 'body', value: '<p>Between us.</p>' } } }
  const postId = await run('createPrivatePostDraft', 'CreatePrivatePostInput', { recipientUserIds: [id], content })
  // Publishing needs the id that creating the draft has returned, so the two can't run side by
  // side.
  await run('publishPrivatePost', 'UpdatePrivatePostInput', { postId })
}

test('a private post shows in its open list as soon as it has come', async ({ page, random, server: { tenant } }) => {
  const start = drawTitles(tenant, random)
  const [ada] = tenant.data.members
  await openAs(page, tenant, ada!, '/private_posts')
  await page.getByRole('heading', { name: 'Private posts' }).waitFor()
  await expect.poll(() => tenant.events.count('unreadPostCountUpdate')).toBe(1)
  for (const title of [`${start} first`, `${start} second`]) {
    await writeTo(tenant, ada!, title)
    await page.getByRole('main').getByText(title).waitFor()
  }
})

test('a long list brings the page that failed, and is marked as read where it is', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const start = drawTitles(tenant, random)
  const [ada] = tenant.data.members
  const all = await feedOf(tenant, ada!, 90)
  for (const title of all) makeUnread(tenant, title)
  const { panel, rows, titles, scrollTo } = listOf(page)
  const requests = () => tenant.received('GetPostList').length
  const before = requests()
  await openAs(page, tenant, ada!)
  await expect.poll(titles).toEqual(all.slice(0, 30))
  // The number of requests must have settled before one is made to fail, or the error would hit
  // one of these first two instead of the next page.
  await expect.poll(requests, { message: 'those of the feed and of the home page' }).toBe(before + 2)

  const reason = `Lost ${start}`
  tenant.reply('GetPostList', { error: reason, times: 1 })
  const again = panel.getByRole('button', { name: 'Try again' })
  await panel.hover()
  // Each try scrolls further and then looks for the button, since one turn of the wheel may not
  // reach the end of the list.
  const scrollDown = async () => {
    await page.mouse.wheel(0, 2000)
    return again.count()
  }
  await expect.poll(scrollDown).toBe(1)
  expect(await page.getByText(reason).count(), 'told once').toBe(1)
  await expectProblems(problems, new RegExp(reason))
  // The failed page takes nothing away: the first 30 titles still stand there, and trying again
  // brings the next 30 behind them.
  expect(await titles()).toHaveLength(30)
  await again.click()
  await expect.poll(titles).toEqual(all.slice(0, 60))
  expect(await again.count()).toBe(0)
  await scrollTo(90)

  const states = () =>
    rows.locator('[data-state]').evaluateAll((each) => each.map((row) => row.getAttribute('data-state')))
  // A set drops repeats, so it equals this one only if no row has another state.
  expect(new Set(await states())).toEqual(new Set(['unread']))
  const last = rows.filter({ hasText: all.at(-1)! })
  const topOfLast = async () => Math.round((await last.boundingBox())!.y)
  // The place of the last row on the screen is kept, to show below that marking as read neither
  // scrolls nor reloads the list.
  const place = await topOfLast()
  // its button is far up, and Playwright would scroll there
  await panel.getByRole('button', { name: 'Mark all as read' }).evaluate((button) => (button as HTMLElement).click())
  await expect.poll(async () => new Set(await states())).toEqual(new Set(['read']))
  await expect.poll(() => countsOf(page, 'Home').count()).toBe(0)
  // Both are compared together: the last row is at the same height, and the 90 titles are complete
  // and in their order.
  expect([await topOfLast(), await titles()]).toEqual([place, all])
  expect(await page.getByRole('button', { name: 'Refresh list' }).count()).toBe(0)
})
