/*
 * These tests edit published posts in the article where they are read, with a second browser on
 * the same post. The first test leads one edit through failures: no connection, an upload that is
 * still running, an attempt to leave and a refused field. After each of them the edit must be
 * intact, and in the end both browsers must show the result. The second test lets two members edit
 * one page, publishes one edit while the other member is typing, and then settles the conflict
 * over the text.
 */
import type { Locator, Page } from 'playwright-core'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { listOf } from '../feed'
import { drawMember, openAs, openElsewhere } from '../member'
import { expectProblems, forgiveProblems, test, UNREACHABLE } from '../test'
import { drawWords, readElsewhere } from '../writing'

/** An inspection in the "Dockyard", with a value in nearly every field. */
const POST = 50

test('a post is edited where it is read: nothing gets lost on the way, and whoever has it open follows', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const [before, title, ship, reason] = Array.from({ length: 4 }, () => drawWords(random))
  const file = `${drawWords(random, 1)}.pdf`
  const post = tenant.data.posts.find(({ id }) => id === POST)!
  const { folders } = tenant.data.rooms.find(({ id }) => id === post.roomId)!
  // The post moves to another folder below. With one form for all folders of the room, its fields
  // stay the same, and the comparison at the end can cover them.
  for (const folder of folders) folder.formId = post.formId
  post.content.title = before!
  post.createdTimestamp = Math.floor(Date.now() / 1000) // at the top of the list
  // A copy from before the edit. The two fields that the test changes are taken out, so `others`
  // is what must come through untouched, and `papers` is the list to which the new file is added.
  const { ship: _, papers, ...others } = structuredClone(post.content.form)

  // Opened before anything is edited and not reloaded afterwards, so what it shows at the end has
  // reached it while it was open.
  const copy = await readElsewhere(browser, tenant, ben!, POST)
  await copy.getByRole('heading', { name: before! }).waitFor()
  await openAs(page, tenant, ada!)
  await listOf(page).row(before!).click()
  const open = page.getByRole('article').first()
  const press = (name: string) => open.getByRole('button', { name, exact: true }).click()
  await open.getByText('MS Polaris').first().waitFor()

  const requests = /\/graphql\?/
  // With its requests aborted, the page can't begin the edit and has to offer another try. The
  // route must go before that try, or it would fail as well.
  await page.route(requests, (route) => route.abort())
  await press('Edit')
  await page.locator('.toast-container').getByText('The server can’t be reached').waitFor()
  await open.getByRole('button', { name: 'Try again', exact: true }).waitFor()
  await page.unroute(requests)
  await press('Try again')

  await open.getByRole('textbox', { name: 'Title' }).fill(title!)
  const field = open.getByRole('textbox', { name: 'Ship' })
  await field.fill(ship!)
  await open.getByRole('combobox', { name: 'Folder' }).click()
  await page.getByRole('option', { name: 'Remarks' }).click()
  await open.click({ position: { x: 2, y: 2 } }) // beside the fields
  await page.keyboard.press('ArrowDown') // a question whether to leave would cover what follows
  // The upload hangs until `finishUpload` is called. In between, publishing must only give a
  // message and going back must only ask, so the server has received no PublishPost by then.
  const finishUpload = tenant.hold(file)
  const input = open.getByRole('group', { name: 'Papers' }).locator('input[type=file]')
  await input.setInputFiles({ name: file, mimeType: 'application/pdf', buffer: Buffer.from(file) })
  await press('Publish changes')
  await open.getByText(/^Some files are still being uploaded/).waitFor()
  await page.evaluate(() => history.back())
  const question = page.getByRole('dialog', { name: 'Unsaved Content' })
  await question.getByRole('button', { name: 'Cancel' }).click()
  await question.waitFor({ state: 'detached' })
  expect(tenant.received('PublishPost')).toEqual([])

  finishUpload()
  await open.locator('[data-upload]').waitFor({ state: 'detached' })
  // One refusal only, with a reason for the field Ship. The next attempt gets through, which shows
  // that the edit outlived the refusal.
  tenant.reply('PublishPost', { error: 'Refused', fields: { ship: reason! }, times: 1 })
  await press('Publish changes')
  await open.getByText(reason!).waitFor()
  // The focus has to move to the refused field by itself; the last click was on the button.
  await expect.poll(() => field.evaluate((input) => input === document.activeElement)).toBe(true)
  await expectProblems(problems, /Refused/)
  await press('Publish changes')

  // The same checks for the author's page and for the reader's copy: the title scrolled into view,
  // the new folder, the ship, the file, and the row in the list beside it.
  for (const shown of [open, copy]) {
    const heading = shown.getByRole('heading', { name: title! })
    await heading.waitFor()
    await expect.poll(async () => (await heading.boundingBox())!.y).toBeGreaterThan(0) // in view
    await shown.getByRole('link', { name: 'Remarks' }).waitFor()
    for (const text of [ship!, file]) await shown.getByText(text).first().waitFor()
    await listOf(shown.page()).row(title!).getByText('Remarks').waitFor()
  }
  expect(post.content.form).toMatchObject(others)
  // The new file comes after the earlier ones: with papers [a, b] before, [a, b, new] is expected.
  expect(post.content.form.papers!.value).toMatchObject([...(papers!.value as object[]), { name: file }])
  forgiveProblems(problems, UNREACHABLE)
})

/** A post that this page edits where it is read. */
async function editOf(page: Page) {
  const post = page.getByRole('article').first()
  const press = (name: string) => post.getByRole('button', { name, exact: true }).click()
  await press('Edit')
  const title = post.getByRole('textbox', { name: 'Title' })
  await title.waitFor()
  return {
    post,
    press,
    title,
    text: post.locator('[role=textbox][contenteditable]').first(),
    // The name is awaited first, since the upload's mark is also absent before the upload has
    // begun. Only once the file is listed does the missing mark mean that it has arrived.
    async addFile(name: string) {
      const file = { name, mimeType: 'application/pdf', buffer: Buffer.from(name) }
      await post.locator('input[type=file]').last().setInputFiles(file)
      await post.getByText(name).waitFor()
      await post.locator('[data-upload]').waitFor({ state: 'detached' })
    },
  }
}
/**
 * Types at the caret, so callers put that at the end of the text first. The leading space keeps
 * the new words apart from those before.
 */
const goOnTyping = (text: Locator, words: string) => text.pressSequentially(` ${words}`, { delay: 30 })

test('two members edit a wiki page at once, and no word or file of either is gone without a question', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  const ben = drawMember(tenant, random)
  const [start, heading, hers] = Array.from({ length: 3 }, () => drawWords(random))
  const files = [0, 1].map(() => `${drawWords(random, 1)}.pdf`)
  const handbook = tenant.data.rooms.find(({ name }) => name === 'Handbook')!
  const post = await publishPost(tenant, { roomId: handbook.id, title: start!, form: { body: `<p>${start}</p>` } })
  const path = `/posts/${post.id}`
  await openAs(page, tenant, ada!, path)
  const otherPage = await openElsewhere(browser, tenant, ben, path)
  // Both edits are open before either is published, so both start from the same state of the post.
  const [desk, phone] = [await editOf(page), await editOf(otherPage)]

  await desk.title.fill(heading!)
  await desk.addFile(files[0]!)
  await desk.text.press('ControlOrMeta+End')
  await goOnTyping(desk.text, hers!)
  await phone.addFile(files[1]!)
  await phone.text.press('ControlOrMeta+End')
  let his = drawWords(random)
  await goOnTyping(phone.text, his)
  await desk.press('Publish changes')
  // He types on until the other member's heading turns up in his own title field. Each word is
  // also added to `his`: after "a b" and the word "c", the text must contain "a b c". A word
  // swallowed while the heading came in would break that.
  while ((await phone.title.inputValue()) !== heading) {
    const word = drawWords(random, 1)
    await goOnTyping(phone.text, word)
    his += ` ${word}`
  }
  expect(await phone.text.innerText()).toContain(his)

  await phone.press('Publish changes')
  const question = otherPage.getByRole('dialog', { name: /^Somebody else has changed the same/ })
  // Both have changed the body, so his publishing has to ask first and show her words. Going on
  // with editing must leave both sides as they are: his words in the field, hers on the server.
  await question.getByText(hers!).waitFor()
  await question.getByRole('button', { name: 'Go on editing' }).click()
  await question.waitFor({ state: 'detached' })
  expect(await phone.text.innerText()).toContain(his)
  expect(post.content.form.body!.value).toContain(hers)

  await phone.press('Publish changes')
  // Only the body is decided by this answer. Her heading and the files of both must still be
  // there, in his view and in hers.
  await question.getByRole('button', { name: 'Publish mine' }).click()
  for (const shown of [phone.post, desk.post]) {
    await shown.getByText(his).waitFor()
    await shown.getByRole('heading', { name: heading! }).waitFor()
    for (const file of files) await shown.getByText(file).first().waitFor()
  }
})
