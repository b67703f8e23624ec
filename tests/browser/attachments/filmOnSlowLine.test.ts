/*
 * Checks that a post with two films shows up without fetching what plays them, and that each part
 * is fetched when it is needed. The addresses of all requests are collected from the start and
 * matched against the patterns in parts. The line is slow only while the post is opened and its
 * first picture loads. Then the uploaded film is played, and after it the streamed one.
 */
import type { Locator } from 'playwright-core'
import { filesIn } from 'tenant/src/data/attachments'
import { expect } from 'vitest'
import { listOf } from '../feed'
import { drawMember, rememberMember } from '../member'
import { slowDown } from '../page'
import { test } from '../test'
import { drawWords, readPost } from '../writing'

/** What plays films, in the order in which this test has it fetched. */
const parts = {
  player: /\/assets\/VideoPlayer-/,
  'uploaded film': /\/crossing\.mp4$/,
  'engine of streams': /\/assets\/attachStream-/,
  stream: /\/streams\//,
}

test('a post with films is there at once on a slow line, and what plays them is fetched when somebody wants it', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [title, chapter] = [drawWords(random), drawWords(random, 2)]
  const [sailing, trip] = [96, 801].map((wanted) => tenant.data.posts.find(({ id }) => id === wanted)!)
  sailing!.content.title = title
  // The post takes over the files of another one, an uploaded film and a streamed one in this
  // order, which the two locators below rely on.
  sailing!.content.attachments = trip!.content.attachments
  const [uploaded, streamed] = filesIn(sailing!.content).map((file) => {
    tenant.data.films.get(file.id)!.chapters = [{ label: chapter, time: 20 }]
    file.name = `${drawWords(random, 1)}.mp4`
    return page.getByRole('group', { name: `${file.name}` })
  }) as [Locator, Locator]

  const requests: string[] = []
  page.on('request', (request) => requests.push(request.url()))
  // Lists names in the order of parts, not in that of the requests, so the comparisons do not
  // depend on which request went out first.
  const fetched = () =>
    Object.entries(parts).flatMap(([name, address]) => (requests.some((each) => address.test(each)) ? [name] : []))

  await rememberMember(page, tenant, drawMember(tenant, random, { id: 8 }))
  // Another post is read first, so the page is already running when the line becomes slow.
  const paper = await readPost(page, 803)
  await paper.getByText('For the notice board').waitFor()
  await listOf(page).row(title).waitFor()
  const speedUp = await slowDown(page)
  await listOf(page).row(title).click()
  const picture = uploaded.getByRole('img')
  // An image has a natural width of 0 until it has been loaded, so this waits for the preview to
  // be really there.
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)
  expect(fetched()).toEqual([])
  await speedUp()

  const position = (film: Locator) => film.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)
  const chooseChapter = async (film: Locator) => {
    await film.getByRole('button', { name: 'Chapters' }).click()
    await film.getByRole('button', { name: chapter }).click()
    // The chapter starts at 20, so a higher position means that the film has jumped there and is
    // playing.
    await expect.poll(() => position(film)).toBeGreaterThan(20)
  }
  await uploaded.getByRole('button', { name: 'Play' }).click()
  await expect.poll(() => position(uploaded)).toBeGreaterThan(0)
  await chooseChapter(uploaded)
  // The uploaded film needs neither the engine nor a stream. Those two are added only when the
  // other film is started.
  expect(fetched()).toEqual(['player', 'uploaded film'])
  await chooseChapter(streamed)
  expect(fetched()).toEqual(Object.keys(parts))
})
