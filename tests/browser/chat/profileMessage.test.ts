/*
 * A member opens an author's profile from a post and starts a private message, first on a narrow
 * screen and then beside a half-written post. Both rounds share one helper, which ends when the
 * drawer is addressed to the author and the profile has closed. The second round then looks for
 * the unfinished post and expects it whole.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'

test('from an author’s profile a member writes to them, on a phone and beside a half-written post, which is kept', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [author, ben] = tenant.data.members
  // Renamed before any page is opened, so the drawn name reaches the page and is unlikely to match
  // anybody else.
  author!.displayName = `Mia ${drawWords(random, 1)}`
  const { drawer, title, text, begin, press, open } = writingOf(page)
  // Needs a published post of this author in room 1, as its article holds the button that opens
  // the profile.
  const post = tenant.data.posts.find(({ userId, draft, roomId }) => userId === author!.id && !draft && roomId === 1)
  const profile = page.getByRole('dialog').filter({ has: page.getByRole('heading', { name: author!.displayName }) })
  const message = async () => {
    await page.getByRole('article').getByRole('button', { name: author!.displayName }).first().click()
    await profile.getByRole('button', { name: 'Send a private message' }).click()
    await drawer.getByRole('tab', { name: 'Private', selected: true }).waitFor()
    await drawer.getByText(author!.displayName).waitFor()
    await expect.poll(() => profile.count()).toBe(0)
  }

  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, ben!, `/posts/${post!.id}`)
  await message()
  await press('Close')
  await expect.poll(() => title.count()).toBe(0)

  await page.setViewportSize({ width: 1920, height: 1000 })
  const [heading, body] = [drawWords(random), drawWords(random)]
  await begin('Dockyard', 'Inspections')
  await title.fill(heading)
  await text.click()
  await page.keyboard.type(body)
  // The drawer is taken by the post at this moment. The empty title below shows that the message
  // got a fresh form rather than the post's.
  await message()
  expect(await title.inputValue()).toBe('')

  // The post is looked up by its heading, which works only if it was stored when the message took
  // its place.
  await open(heading)
  expect([await title.inputValue(), await text.innerText()]).toEqual([heading, body])
})
