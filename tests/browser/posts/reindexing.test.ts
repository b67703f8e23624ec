/*
 * Opens the same post for a support member and for an ordinary one and right-clicks three headers
 * in both windows. The ordinary member must get the browser's own menu, the support member a
 * dialog whose confirmation sends a request. The requests that the tenant has received are
 * compared after each round.
 */
import type { Page } from 'playwright-core'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { openAs, openElsewhere, supportOf } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

const roomId = 4

/** Right-clicks headers of a page, and tells whether the browser's own menu came. */
async function rightClicks(page: Page) {
  // Keeps the latest event in the capture phase, where a handler further down can't hide it.
  // Whether its default was prevented is read after the click, when the page's handlers have run.
  await page.evaluate(() => addEventListener('contextmenu', (menu) => Object.assign(window, { menu }), true))
  return async (header: string) => {
    await page.getByRole('heading', { name: header }).first().click({ button: 'right' })
    return page.evaluate(() => !(window as unknown as { menu: Event }).menu.defaultPrevented)
  }
}

test('a right click lets support have a room, a post and the private posts indexed again, and nobody else', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const { members, rooms } = tenant.data
  const room = rooms.find(({ id }) => id === roomId)!
  const support = supportOf(tenant)
  room.name = drawWords(random, 2)
  room.memberIds.push(support.id)
  const post = await publishPost(tenant, { roomId, title: drawWords(random) })
  const path = `/rooms/${roomId}/posts/${post.id}`
  const [other] = await Promise.all([
    openElsewhere(browser, tenant, members[0]!, path),
    openAs(page, tenant, support, path),
  ])

  const [rightClick, rightClickOther] = [await rightClicks(page), await rightClicks(other)]
  const requests = () =>
    tenant.received('ReindexIndividual').map(({ body }) => (body as { variables: { input: object } }).variables.input)
  const expected: object[] = []
  for (const [header, type, id] of [
    [room.name, 'room', roomId],
    [post.content.title, 'post', post.id],
    ['Private posts', 'privatePosts', 0],
  ] as const) {
    // Reached by a link, as loading the page anew would drop the listeners set above.
    if (type === 'privatePosts')
      for (const each of [page, other]) await each.getByRole('link', { name: 'Private posts' }).click()
    expect(await rightClickOther(header)).toBe(true)
    expect(await rightClick(header)).toBe(false)
    await page
      .getByRole('dialog', { name: id ? header : 'private posts' })
      .getByRole('button', { name: 'Confirm' })
      .click()
    expected.push({ type, id })
    // The whole list is compared, so a second request or one of the wrong kind fails too.
    await expect.poll(requests).toEqual(expected)
  }
  expect(await other.getByRole('dialog').count()).toBe(0)
})
