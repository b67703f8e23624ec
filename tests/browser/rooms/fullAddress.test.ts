/*
 * Opens a room at an address with its number and name, and checks that the tab "Posts" leads to
 * that same form of address, both from another tab and from an open post. The post is published
 * beforehand by another member, so that there is something unread to mark and a row to open.
 */
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('a room is the same at an address that tells its name, and its tab "Posts" leads back there', async ({
  page,
  random,
  server: { tenant },
}) => {
  const title = drawWords(random)
  await publishPost(tenant, { userId: 1, roomId: 1, title })
  const ben = tenant.data.members[1]!
  const path = () => new URL(page.url()).pathname
  const posts = page.getByRole('tab', { name: 'Posts' })
  const row = page.getByRole('tabpanel').getByText(title)

  await openAs(page, tenant, ben, '/rooms/1-harbour-news/members')
  await page.getByText(/^Members of this room: \d/).waitFor()
  await posts.click()
  await expect.poll(path).toBe('/rooms/1-harbour-news')
  const markAll = page.getByRole('button', { name: 'Mark all as read' })
  await markAll.click()
  await markAll.waitFor({ state: 'detached' })

  await row.click()
  const open = page.getByRole('article').getByRole('heading', { name: title })
  await open.waitFor()
  await posts.click()
  await open.waitFor({ state: 'detached' })
  await row.waitFor()
  // Pressed when the list is showing already. That must add no step to the history, since one step
  // back has to reach the post again.
  await posts.click()
  await page.goBack()
  await open.waitFor()
})
