/*
 * Tests that chapters added to a film are not lost when something else is under way at that
 * moment: another save, a change to a new post, or a publish whose answer did not come. openFilm
 * prepares the film without chapters, opens the page as its author and returns the steps that the
 * tests share. Its chapters function reads the server's data, so the tests compare what was really
 * stored.
 */
import type { Locator, Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { openAs } from '../member'
import { forgiveProblems, test, UNREACHABLE } from '../test'
import { drawWords, writingOf } from '../writing'

/** A post whose author adds chapters to its film; there are none yet. */
async function openFilm(page: Page, tenant: Tenant, path: string) {
  // The same film serves published posts and drafts: a path that contains "draft" turns its post
  // into a draft before the page opens.
  const post = tenant.data.posts.find(({ id }) => id === 96)!
  const film = tenant.data.films.get(20)!
  film.chapters = []
  post.draft = path.includes('draft')
  await openAs(page, tenant, tenant.data.members.find(({ id }) => id === film.userId)!, path)
  const press = (place: Locator, name: string) => place.getByRole('button', { name, exact: true }).click()
  return {
    press,
    title: post.content.title!,
    /** As the server has them. */
    chapters: () => film.chapters.map(({ label }) => label),
    async beginChapters(place: Locator) {
      await press(place, 'Chapters')
      await press(place, 'Edit chapters')
    },
    async addChapter(place: Locator, label: string, time: string) {
      await press(place, 'Add chapter')
      const dialog = page.getByRole('dialog', { name: 'Add chapter' })
      await dialog.getByRole('textbox', { name: 'Label' }).fill(label)
      await dialog.getByRole('textbox', { name: 'Timestamp' }).fill(time)
      await page.keyboard.press('Enter')
      // The next step has to wait for the dialog to go, since it works on the page beneath it.
      await dialog.waitFor({ state: 'detached' })
    },
  }
}

test('chapters that are added while others are being saved are published, too', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [first, second, third] = Array.from({ length: 3 }, () => drawWords(random, 2))
  const { press, chapters, beginChapters, addChapter } = await openFilm(page, tenant, '/posts/96')
  const post = page.getByRole('article').first()
  await press(post, 'Edit')
  await beginChapters(post)
  await addChapter(post, first!, '5')
  // Held only after the first chapter was added, so that the save below carries this one chapter
  // and stays open while two more are added.
  const takeFirst = tenant.hold('UpdateChapters')
  await press(post, 'Save changes')
  await expect.poll(() => tenant.received('UpdateChapters').length).toBe(1)
  await addChapter(post, second!, '10')
  await addChapter(post, third!, '15')
  await press(post, 'Publish changes')
  // Publishing was asked for while the first save was still open, so the later chapters have to go
  // out after it.
  takeFirst()
  // The "Edit" button returns when editing is over, and only then is the server's list final.
  await post.getByRole('button', { name: 'Edit', exact: true }).waitFor()
  expect(chapters()).toEqual([first, second, third])
})

test('a draft makes way for another post with the chapters that were added while its words were being saved', async ({
  page,
  random,
  server: { tenant },
}) => {
  const chapter = drawWords(random, 2)
  const { title, chapters, beginChapters, addChapter } = await openFilm(page, tenant, '/posts?status=draft')
  const { drawer, ...draft } = writingOf(page)
  await page.getByRole('main').getByText(title).click()
  await beginChapters(drawer)
  // Two requests are held so that each step falls into a gap: the title is changed while the post
  // is being asked for, and the chapter is added while that title is being saved.
  const [tellDraft, takeWords] = [tenant.hold('GetPost'), tenant.hold('UpdatePostDraft')]
  const known = tenant.received('GetPost').length
  await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
  // Shows that the click has set off a new question for the post, whose answer is still held while
  // the title is written.
  await expect.poll(() => tenant.received('GetPost').length).toBeGreaterThan(known)
  await draft.title.fill(drawWords(random))
  tellDraft()
  await expect.poll(() => tenant.received('UpdatePostDraft').length).toBe(1)
  await addChapter(drawer, chapter, '5')
  takeWords()
  // The drawer has left the old draft once its chapters are gone, and by then the new chapter must
  // have been stored.
  await drawer.getByRole('region', { name: 'Chapters' }).waitFor({ state: 'detached' })
  expect(chapters()).toEqual([chapter])
})

// Goes through the same case twice, first for a draft and then for changes to the post that came
// of it.
test('a post that turns out to be published takes the chapters along that were added since', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [first, second] = [drawWords(random, 2), drawWords(random, 2)]
  const { press, title, chapters, beginChapters, addChapter } = await openFilm(page, tenant, '/posts?status=draft')
  const { drawer, status } = writingOf(page)
  await page.getByRole('main').getByText(title).click()
  await beginChapters(drawer)
  let mend = await breakLine(page, 'PublishPost', true)
  await press(drawer, 'Publish')
  // The page does not know whether publishing worked. A chapter added in this state must still
  // reach the post when the line is mended.
  await status.getByText('Not clear yet whether it has arrived').waitFor()
  await addChapter(drawer, first, '5')
  await mend()
  const post = page.getByRole('article').first()
  const edit = post.getByRole('button', { name: 'Edit', exact: true })
  await edit.waitFor()
  expect(chapters()).toEqual([first])

  await edit.click()
  await post.getByRole('textbox', { name: 'Title' }).fill(drawWords(random))
  await beginChapters(post)
  mend = await breakLine(page, 'PublishPost', true)
  await press(post, 'Publish changes')
  await post.getByRole('alert').waitFor()
  await addChapter(post, second, '10')
  await mend()
  await edit.waitFor()
  // The chapter from the first round has to survive the second one.
  expect(chapters()).toEqual([first, second])
  for (const ofOutage of [UNREACHABLE, /^WebSocket connection/]) forgiveProblems(problems, ofOutage)
})
