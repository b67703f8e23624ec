/*
 * Checks that a post's layout keeps room for its files before the code that lists them has
 * arrived. The first "Like" button serves as the mark: its height on the page is measured while
 * that code is held back and again after it was let go, at two widths.
 */
import type { Page } from 'playwright-core'
import { checklist, photo, picture } from 'tenant/src/data/attachments'
import { expect } from 'vitest'
import { settled } from '../accessibility'
import { openAs } from '../member'
import { test } from '../test'

/** Where what follows a post's files stands, on a wide screen and on a phone. */
async function placesBelow(page: Page) {
  const places: number[] = []
  for (const width of [1440, 390]) {
    await page.setViewportSize({ width, height: 900 })
    // Measuring before the page has come to rest would give a place that is only passed through.
    await settled(page)
    places.push((await page.getByRole('button', { name: 'Like', exact: true }).first().boundingBox())!.y)
  }
  return places
}

test('nothing below the files of a post moves when the code comes that lists them', async ({
  page,
  server: { tenant },
}) => {
  const { data } = tenant
  const post = data.posts.find(({ content }) => content.attachments[0]?.name === 'fog.jpg')!
  // Added to the post's first file so that files of different kinds have to be given their room in
  // advance.
  post.content.attachments.push(photo(data.origin, 'room', 901), checklist(data.origin), picture(data.origin))
  let giveCode = () => {}
  const isGiven = new Promise<void>((done) => {
    giveCode = done
  })
  await page.route(/\/FileList-/, async (route) => {
    await isGiven
    await route.continue()
  })
  await openAs(page, tenant, data.members[0]!, `/posts/${post.id}`)
  await page.getByRole('button', { name: 'Like', exact: true }).first().waitFor()
  const before = await placesBelow(page)
  giveCode()
  await page.getByText('3 Attachments').waitFor()
  // Both widths are compared exactly, so a shift of one pixel on either fails.
  expect(await placesBelow(page)).toEqual(before)
})
