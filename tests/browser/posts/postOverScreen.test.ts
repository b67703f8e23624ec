/*
 * Lets a second window ask its opener to show a post in a dialog, while the opener has another
 * post open from the bookmarks. The dialog's post is edited, the edit is discarded, and then the
 * post is deleted. Address and positions of the page beneath are taken before the dialog opens and
 * compared after it has closed.
 */
import { expect } from 'vitest'
import { drawTitles } from '../feed'
import { openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('a post that a window of its own shows over the bookmarks is edited and deleted there, and nothing moves beneath', async ({
  page,
  context,
  random,
  pluginPages: _,
  server: { tenant },
}) => {
  const start = drawTitles(tenant, random)
  const post = tenant.data.posts.find(({ id }) => id === 51)!
  const { title } = post.content
  await openAs(page, tenant, tenant.data.members[0]!, '/notifications')
  // The wait for the new window starts before the click, as a window that opens sooner would be
  // missed.
  const [opened] = await Promise.all([
    context.waitForEvent('page'),
    page.getByRole('link', { name: 'Weather at sea', exact: true }).click(), // home's text has one in small letters
  ])
  await opened.getByRole('heading', { name: 'weather' }).waitFor()
  await page.bringToFront() // a page behind another one may not be drawn
  await page.getByRole('link', { name: 'Bookmarks' }).click()
  const main = page.locator('main')
  await main.getByRole('heading', { name: 'Bookmarks' }).waitFor() // until then the rows are those of the notifications
  const { id } = tenant.data.posts.find(
    ({ bookmarkedBy, archived, comments }) => bookmarkedBy?.includes(1) && !archived && comments.length > 9,
  )!
  // The full stop ends the number: without it, a search for post 5 would also find post 51.
  const row = main.locator('[data-rows] > *').filter({ hasText: `${start}-${id}.` })
  await row.scrollIntoViewIfNeeded()
  await page.waitForLoadState('networkidle') // rows that are laid out late must not push another one under the pointer
  await row.click()
  await page.waitForURL(`**/posts/${id}`)
  const beneath = main.locator('article').first()
  const comment = main.locator('article').nth(3)
  await comment.evaluate((card) => card.scrollIntoView())
  // Address, row and post in one list, so a single comparison shows any navigation or shift.
  const places = async () => [page.url(), await row.boundingBox(), await beneath.boundingBox()]
  const before = await places()

  await opened.evaluate((value) => window.opener.postMessage({ action: 'openModalPost', value }, '*'), post.id)
  const viewer = page.getByRole('dialog', { name: 'Post', exact: true })
  const press = (name: string, part = viewer) => part.getByRole('button', { name, exact: true }).first().click()
  await press('Edit')
  await viewer.getByRole('textbox', { name: 'Title' }).fill(drawWords(random))
  await page.keyboard.press('Escape')
  // Escape with a changed title raises this question. Cancel returns to the editor, where the
  // change is then discarded.
  const question = page.getByRole('dialog', { name: 'Unsaved Content' })
  await press('Cancel', question)
  await press('Discard changes')
  await viewer.getByRole('heading', { name: title }).waitFor()
  await press('More')
  await page.getByRole('menuitem', { name: 'Delete post' }).click()
  await press('Delete post', page.getByRole('dialog', { name: 'Delete post' }))
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
  // The old title shows that the discarded words never reached the stored post.
  expect(post).toMatchObject({ deleted: true, content: { title } })
  expect(await places()).toEqual(before)
})
