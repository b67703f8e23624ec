/*
 * Pastes foreign HTML, pictures and code into the editors of the workbench, and reads the outcome
 * from the JSON that the page prints for the upper editor. One editor takes pictures into its
 * text, the other offers them as attachments. Replies are delayed on purpose, so that the state
 * during an upload can be seen. The tests type around what was pasted, as the place of the caret
 * afterwards is part of what they check.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { copyElsewhere } from '../copyElsewhere'
import { pastePictures } from '../pastePictures'
import { test } from '../test'
import { openWorkbench } from '../workbench'

const editorOf = (page: Page, label: string) => page.getByRole('textbox', { name: label })
/** What the owner of the upper editor holds. */
const reported = async (page: Page) => JSON.parse(await page.locator('pre').last().innerText())

test('what is pasted comes without what acts by itself, and files go where their editor wants them', async ({
  page,
  random,
  server: { tenant },
}) => {
  const word = `w${Math.floor(random() * 1e6)}`
  // before the page loads: one that stands there may hear of a press first, and ask the real host
  await page.route('https://nowhere.invalid/**', (route) => route.fulfill({ status: 200, body: '' }))
  await openWorkbench(page, tenant, 'editorfiles')
  const post = editorOf(page, 'Post')
  await post.click()
  await page.keyboard.type('before after')
  // Five steps back leave the caret between "before " and "after", so the paste has to split the
  // paragraph.
  for (let step = 0; step < 'after'.length; step++) await page.keyboard.press('ArrowLeft')
  // Each script or handler in here would set the same global if it ran, and the style rule would
  // hide the page if it were kept.
  await copyElsewhere(
    page,
    `<style>* { display: none }</style><h2 style="color: red; font-size: 90px">${word}</h2>
     <p onclick="ran = 1">text<script>ran = 2</script><img src="https://nowhere.invalid/a.png" onerror="ran = 3"></p>`,
  )
  await page.keyboard.press('Control+V')
  // Marks where the caret stands after pasting: behind the picture, inside the pasted part.
  await page.keyboard.type('|')
  // The colour stays, while the font size, the style sheet, the script and the handlers are gone.
  const pasted = `<h2 style="color: red;">${word}</h2><p>text<img src="https://nowhere.invalid/a.png">|</p>`
  await expect
    .poll(async () => (await reported(page)).html)
    .toBe(`<p>before </p><div class="pasted-cleaned">${pasted}</div><p>after</p>`)
  // An assignment to an undeclared name makes a property of window, so its absence shows that none
  // of the three ran.
  expect(await page.evaluate(() => 'ran' in window)).toBe(false)

  await pastePictures(page, [`${word}.png`])
  await expect.poll(async () => (await reported(page)).html).toMatch(/\|<img class="fr-dii" src="INLINE_IMAGE:\d+">/)

  await editorOf(page, 'Message').click()
  await pastePictures(page, [`${word}.png`, 'second.png'])
  await page.getByRole('dialog', { name: 'Add attachment' }).getByText(`${word}.png`).waitFor()
  const upload = 'POST /atoms/1/chat.json'
  // The delay keeps both notices up long enough to be read together.
  tenant.reply(upload, { delay: 500, body: {} })
  // Enter would go astray before the button has the focus.
  await expect.poll(() => page.locator(':focus').innerText()).toBe('Upload')
  await page.keyboard.press('Enter')
  const notices = page.locator('.toast-container').getByText('.png')
  await expect.poll(() => notices.allInnerTexts()).toEqual([`${word}.png`, 'second.png'])
  expect(await page.getByRole('dialog').count()).toBe(0)
  await expect.poll(() => notices.count()).toBe(0)
  // One request for each file, counted only after both notices have gone.
  expect(tenant.received(upload)).toHaveLength(2)
  expect((await editorOf(page, 'Message').innerText()).trim()).toBe('')
})

test('a picture is stored while its member writes on around it: no letter goes, and undoing leads back', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [start, behind, end] = [random, random, random].map((draw) => Math.floor(draw() * 1e6).toString(36))
  // For two seconds the picture shows a local blob address, which is the time in which the member
  // writes on.
  tenant.reply('picture.svg', { delay: 2000 })
  await openWorkbench(page, tenant, 'editorfiles')
  const post = editorOf(page, 'Post')
  const { keyboard } = page
  await post.click()
  await keyboard.type(`${start} ${end}`)
  for (const _ of end!) await keyboard.press('ArrowLeft')
  await pastePictures(page, ['picture.svg'])
  await keyboard.type(behind!)
  // The owner is told of the letters at once, but not of a picture that has no stored address yet.
  await expect.poll(async () => (await reported(page)).html).toBe(`<p>${start} ${behind}${end}</p>`)
  // One step for each letter and two more: three letters behind the picture make five steps, which
  // ends in front of it.
  for (const _ of `${behind}||`) await keyboard.press('ArrowLeft') // past both edges of the picture
  const picture = post.locator('img')
  let before = ''
  const write = async () => {
    const letter = String.fromCharCode(97 + Math.floor(random() * 26))
    before += letter
    await keyboard.type(letter, { delay: 40 })
  }
  // Writes until the stored address replaces the local one, then four letters more, so the
  // exchange falls in the midst of typing.
  while ((await picture.getAttribute('src'))!.startsWith('blob:')) await write()
  for (const _ of 'more') await write()

  const src = await picture.getAttribute('src')
  const { id } = tenant.data.attachments.find(({ url }) => url === src)!
  const html = `<p>${start} ${before}<img class="fr-dii" src="INLINE_IMAGE:${id}">${behind}${end}</p>`
  await expect.poll(async () => (await reported(page)).html).toBe(html)

  // Every undo must make the stored HTML shorter. The loop therefore comes to an end, at length 0,
  // when the editor is empty.
  const lengths = [html.length]
  while (lengths.at(-1)) {
    await keyboard.press('ControlOrMeta+Z')
    const pictures = await post.locator('img').evaluateAll((images) => images.map((image) => image.getAttribute('src')))
    // No step back may bring the local address into the text again.
    expect(pictures.filter((each) => each !== src)).toEqual([])
    await expect.poll(async () => (await reported(page)).html.length).toBeLessThan(lengths.at(-1)!)
    lengths.push((await reported(page)).html.length)
  }
  // At least four steps were needed, so the writing was not undone in one go.
  expect(lengths.length).toBeGreaterThan(4)
  // As many redos as there were undos; the first entry is the length before any of them.
  for (const _ of lengths.slice(1)) await keyboard.press('ControlOrMeta+Shift+Z')
  await expect.poll(async () => (await reported(page)).html).toBe(html)
})

test('code keeps its letters, and nothing typed in full screen is lost', async ({
  page,
  random,
  server: { tenant },
}) => {
  const word = `w${Math.floor(random() * 1e6)}`
  await openWorkbench(page, tenant, 'editorfiles')
  const post = editorOf(page, 'Post')
  await post.click()
  await page.getByRole('button', { name: 'More', exact: true }).first().click()
  await page.getByRole('button', { name: 'Insert Code' }).click()
  await page.evaluate((text) => {
    const clipboardData = new DataTransfer()
    clipboardData.setData('text/plain', text)
    const paste = new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true })
    document.activeElement!.dispatchEvent(paste)
  }, `const sum = (a, b) => a + b\nif (sum(1, 2) < 4)\n\treturn "<i>${word}</i>"`)
  // Tags in pasted code remain letters, and the tab has become two blanks.
  await expect
    .poll(async () => (await post.locator('pre').innerText()).trim())
    .toBe(`const sum = (a, b) => a + b\nif (sum(1, 2) < 4)\n  return "<i>${word}</i>"`)
  expect(await post.locator('pre [class^=hljs-]').count()).toBeGreaterThan(0)

  await page.getByRole('button', { name: 'Full screen' }).click()
  const dialog = page.getByRole('dialog', { name: 'Full screen editor' })
  // Words typed before the large editor has the focus would land elsewhere.
  await dialog.locator('[role=textbox]:focus').waitFor()
  await page.keyboard.type('; the last words')
  // Closes right after the last letter, so the words must be handed over without a pause in
  // typing.
  await page.keyboard.press('Escape')
  await expect.poll(async () => (await reported(page)).html).toContain('; the last words')
  expect(await dialog.count()).toBe(0)
  expect(await post.innerText()).toContain('; the last words')
  // The caret is back behind the last words, and typing goes on without a click.
  await page.keyboard.type(', and more')
  expect(await post.innerText()).toContain('; the last words, and more')
})
