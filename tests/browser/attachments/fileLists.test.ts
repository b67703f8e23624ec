/*
 * Browser tests of how attached files keep their order, captions and places while uploads are
 * slow, fail and are sent again. The first two tests hold requests back with tenant.hold, which is
 * called before the request goes out and returns the function that lets the answer go. The third
 * holds back the code of the comment form instead. What comes out is compared in the page, in the
 * server's own data, or in the page of a second member.
 */
import type { Locator } from 'playwright-core'
import { photo } from 'tenant/src/data/attachments'
import { createComment } from 'tenant/src/data/comments'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs } from '../member'
import { watchQuestions } from '../page'
import { expectProblems, test } from '../test'
import { drawWords, readElsewhere, writingOf } from '../writing'

/** The names of a list that is written, from top to bottom. */
const namesIn = (list: Locator) => list.locator('[data-drag-handle] [title]:not(button)').allTextContents()

// Uploads end in a random order and a save is still open while the author goes on editing, so
// neither the order of answers nor a late save may change what readers get.
test('readers see the files of a post in the order and with the captions that their author saw last', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const draw = () => `${drawWords(random, 1)}.pdf`
  const [moved, restored, removed, captioned, failing] = [draw(), draw(), draw(), draw(), draw()]
  const others = [restored, removed, captioned, failing].sort(() => random() - 0.5)
  // The file to be moved is chosen last, so a single "Move up" has a known result.
  const names = [...others, moved]
  const caption = drawWords(random)
  await openAs(page, tenant, ada!)
  const { begin, title, field, drawer, press, expectClosed } = writingOf(page)
  await begin('Dockyard', 'Inspections')
  for (const input of [title, field('Ship'), field('Approved by')]) await input.fill(drawWords(random))

  const papers = drawer.getByRole('group', { name: 'Papers' })
  // Each upload is held under its file name before the files are chosen. The failing one will be
  // answered with status 500, the others normally.
  const finish = names.map((name) => tenant.hold(name, name === failing ? { status: 500 } : {}))
  await papers
    .locator('input[type=file]')
    .setInputFiles(names.map((name) => ({ name, mimeType: 'application/pdf', buffer: Buffer.from(name) })))
  const uploads = () => names.map((name) => tenant.received(name).length)
  // All five uploads have to be open before one is let go, or the order in which they end would
  // not be the shuffled one below.
  await expect.poll(uploads).toEqual([1, 1, 1, 1, 1])
  // The list must follow the order of choosing, not this random order of arrival.
  for (const end of finish.sort(() => random() - 0.5)) end()
  await papers.getByRole('button', { name: 'Retry upload' }).click()
  await expectProblems(problems, /500/)
  await expect.poll(() => namesIn(papers)).toEqual(names)
  // The failing file was sent twice, at first and by the retry. A count of 2 elsewhere would mean
  // that the retry had sent other files again.
  expect(uploads()).toEqual(names.map((name) => (name === failing ? 2 : 1)))

  const saves = () => tenant.received('UpdatePostDraft').length
  await expect.poll(() => tenant.received('CreatePostDraft').length).toBe(1)
  // Counted before the edits, so that a higher number later proves that one of them has set off a
  // save.
  const before = saves()
  const endSave = tenant.hold('UpdatePostDraft')
  // The name is found in the drag handle, but the buttons and the caption box lie beside it, hence
  // the step up to the parent.
  const file = (name: string) => papers.locator('[data-drag-handle]', { hasText: name }).locator('..')
  await file(moved).getByRole('button', { name: 'Options' }).press('Enter')
  await file(moved).getByRole('button', { name: 'Move up' }).press('Enter')
  // With others as a, b, c, d this gives a, b, c, moved, d, which is what one step up from the end
  // leads to.
  const order = others.toSpliced(-1, 0, moved)
  await expect.poll(() => namesIn(papers)).toEqual(order)
  for (const name of [restored, removed]) {
    await file(name).getByRole('button', { name: 'Options' }).click()
    await file(name).getByRole('button', { name: 'Remove' }).click()
    // A click on the name of a removed file brings it back to its old place, while the other one
    // stays removed.
    if (name === restored) await papers.getByTitle(name).click()
  }
  // The caption is written only once a save is on its way and held, so that save cannot contain
  // it.
  await expect.poll(saves).toBeGreaterThan(before)
  await file(captioned).getByRole('textbox').fill(caption)
  await press('Publish')
  // The save is let go after "Publish" was pressed, so publishing has to cope with a save that is
  // still open.
  endSave()
  await expectClosed()

  const post = await readElsewhere(browser, tenant, ben!, tenant.data.posts.at(-1)!.id)
  const files = post.getByRole('listitem').filter({ hasText: '.pdf' })
  // The removed file is missing, and the captioned one has its caption on a second line, as in the
  // text that the page shows.
  const lines = order
    .filter((name) => name !== removed)
    .map((name) => (name === captioned ? `${name}\n${caption}` : name))
  // The content of each file is its own name, so sizes are a few bytes. A line such as "9 B" is
  // cut out before comparing.
  const withoutSizes = async () => (await files.allInnerTexts()).map((text) => text.replace(/\n\d+ B/, ''))
  await expect.poll(withoutSizes).toEqual(lines)
})

// The first photo is held, the second fails and the third comes through at once, so photos arrive
// in another order than they were chosen in.
test('photos are kept in the draft as they arrive, and one that was sent again stands where it was chosen', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const ada = tenant.data.members[0]!
  const draw = () => `${drawWords(random, 1)}.png`
  const [first, second, third, lost, last] = [draw(), draw(), draw(), draw(), draw()]
  const [words, caption] = [drawWords(random), drawWords(random)]
  watchQuestions(page)
  await openAs(page, tenant, ada)
  const { begin, open, title, drawer, press } = writingOf(page)
  await begin('Dockyard', 'Inspections')
  await title.fill(words)
  const photos = drawer.getByRole('group', { name: 'Photos' })
  const add = async (...names: string[]) => {
    const files = names.map((name) => ({ name, mimeType: 'image/png', buffer: Buffer.from(name) }))
    await photos.locator('input[type=file]').setInputFiles(files)
    // Waits until the server has received every file, which does not mean that it has answered.
    await expect.poll(() => names.every((name) => tenant.received(name).length)).toBe(true)
  }
  // Reads the names from the newest post in the server's data. A field that holds no list counts
  // as having no photos.
  const kept = () => {
    const value = tenant.data.posts.at(-1)!.content.form.photos?.value
    return Array.isArray(value) ? value.map(({ name }) => name) : []
  }
  // Unlike namesIn this also finds names outside a drag handle, which is where a photo stands that
  // has not arrived.
  const shown = () => photos.locator('[title]:not(button)').allTextContents()

  const endFirst = tenant.hold(first)
  const fail = tenant.hold(second, { status: 500 })
  await add(first, second, third)
  fail()
  await expectProblems(problems, /500/)
  // who writes a caption is disturbed by no other file
  await photos.getByRole('textbox').pressSequentially(caption.slice(0, 5))
  // The first photo arrives in the middle of the caption. The rest is typed into whatever has the
  // focus, so it would be lost if the new entry took the focus away.
  endFirst()
  await expect.poll(() => namesIn(photos)).toEqual([first, third])
  await page.keyboard.type(caption.slice(5))
  expect(await shown()).toEqual([first, second, third])
  expect(await photos.getByRole('textbox').last().inputValue()).toBe(caption)
  // The draft already has the two photos that arrived, without waiting for the failed one between
  // them.
  await expect.poll(kept).toEqual([first, third])
  await press('Publish')
  // With a failed photo the post is not published yet. The drawer offers to show the file, and
  // that offer goes away once the retry has worked.
  await drawer.getByRole('button', { name: 'Show file' }).waitFor()
  await photos.getByRole('button', { name: 'Retry upload' }).click()
  await expect.poll(() => namesIn(photos)).toEqual([first, second, third])
  // The second "Options" button belongs to the photo that was sent again, and it has to have the
  // focus.
  await photos.getByRole('button', { name: 'Options' }).nth(1).and(page.locator(':focus')).waitFor()
  await drawer.getByRole('button', { name: 'Show file' }).waitFor({ state: 'detached' })

  const failAgain = tenant.hold(lost, { status: 500 })
  await add(lost, last)
  failAgain()
  await expectProblems(problems, /500/)
  // The photo that failed is left out of the draft, but the one chosen after it is kept. After the
  // reload the same four are there.
  await expect.poll(kept).toEqual([first, second, third, last])
  await page.reload()
  await open(words)
  await expect.poll(() => namesIn(photos)).toEqual([first, second, third, last])
  await photos.locator('[data-drag-handle]', { hasText: first }).getByText('Current cover image').waitFor()
})

test('files that are added to a draft before its form has come stand behind those that it has', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  const { id, comments } = tenant.data.posts.find((post) => post.comments.length)!
  const held = photo(tenant.data.origin, 'summer', 7)
  // The draft has one file from the start and is put into the server's data before the page opens.
  const draft = createComment({ id: 90_000, userId: ada!.id, createdTimestamp: 2_000_000_000, draft: true }, '', [held])
  comments.push(draft)
  // The promise runs its callback at once, so this empty function is replaced before anybody can
  // call it.
  let come = () => {}
  const isDue = new Promise<void>((resolve) => (come = resolve))
  // Has to be in place before the page opens. The form's code is asked for but not delivered until
  // come is called.
  await page.route(/assets\/CommentForm/, async (route) => {
    await isDue
    await route.continue()
  })
  await openAs(page, tenant, ada!, `/posts/${id}`)
  const { thread } = conversationOf(page)
  await thread.getByRole('button', { name: 'Discard draft' }).waitFor()
  const names = [drawWords(random, 1), drawWords(random, 1)]
  const files = names.map((name) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) }))
  // The input can be used although the form is not there yet, so these files have to wait for it
  // and then line up behind the one in the draft.
  await thread.locator('input[type=file]').first().setInputFiles(files)
  await expect.poll(() => names.every((name) => tenant.received(name).length)).toBe(true)
  come()
  await expect.poll(() => draft.content.attachments.map(({ name }) => name)).toEqual([held.name, ...names])
})
