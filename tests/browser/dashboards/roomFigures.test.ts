/*
 * Moves a drawn number of a room's posts into a drawn month of the past and reads the room's
 * figures for that month on a narrow screen. The calendar has to lead to the same month, the tile
 * has to count just those posts, and the list of most viewed posts has to name one of them.
 * Opening that post and going back must end at the figures again.
 */
import { expectSound } from '../accessibility'
import { drawMember, openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('on a phone a member reads the figures of a room, those of an earlier month, and the most viewed post', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, posts, rooms } = tenant.data
  const member = drawMember(tenant, random, { id: members.find(({ username }) => username === 'ben')!.id })
  const room = rooms.find(({ id }) => id === 1)!
  // A year from 2021 to 2024 and a month from 1 to 12.
  const [year, month] = [2021 + Math.floor(4 * random()), 1 + Math.floor(12 * random())]
  const written = 1 + Math.floor(30 * random())
  // A slice takes fewer without complaint, but the tile below expects the full number, so the room
  // needs at least 30 posts.
  const moved = posts.filter(({ roomId }) => roomId === room.id).slice(0, written)
  for (const post of moved) {
    // Months count from 0 in Date.UTC, and the timestamp is in seconds. The third day stays within
    // the month in any time zone.
    post.createdTimestamp = Date.UTC(year, month - 1, 3) / 1000
    post.content.title = drawWords(random)
  }
  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, member, `/rooms/${room.id}?page=analytics`)
  const main = page.getByRole('main')
  await main.locator('canvas').waitFor()
  await expectSound(page, main, 'figures')

  await main.getByRole('button', { name: 'Open calendar' }).click()
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('button', { name: /switch to year/ }).click()
  await sheet.getByRole('radio', { name: `${year}` }).click()
  await sheet
    .getByRole('radio')
    .nth(month - 1)
    .click()
  await sheet.waitFor({ state: 'detached' })
  await main.locator('div', { hasText: new RegExp(`^${written}Posts?$`) }).waitFor()

  const mostViewed = main.getByRole('button', { name: / views?$/ }).first()
  const row = await mostViewed.textContent()
  // The row's text begins with the title. A post from outside the month would not be found here,
  // and the test would stop at its id.
  const post = moved.find(({ content }) => row!.startsWith(content.title))!
  await mostViewed.click()
  await page.waitForURL(`**/posts/${post.id}**`)
  await main.getByText(post.content.title).first().waitFor()
  await page.goBack()
  await page.waitForURL('**page=analytics')
  await main.getByText('Overview').waitFor()
})
