/*
 * Edits the text of a post while its pictures are on their way, and downloads its files. In the
 * first test one pasted picture is held back and another fails twice and is given up, with words
 * typed before, between and after; the published html must be the old one with just these
 * additions. The second test looks at the address and the name of the archive.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from './accessibility'
import { openAs } from './member'
import { pastePictures } from './pastePictures'
import { expectProblems, test } from './test'

test('what is typed while pictures upload and fail is published with those that arrive', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  // Three different words in base 36, so 123456 is typed as '2n9c'. Their order in the result
  // shows where the caret was each time.
  const [start, during, end] = [random, random, random].map((draw) => Math.floor(draw() * 1e6).toString(36))
  const post = tenant.data.posts.find(({ id }) => id === 1)!
  // The entities, the line break and the width of the picture have to come through the editor
  // unchanged, since the expected text is built from this one.
  const old = '<p>R&amp;D<br>&nbsp;<img class="fr-dib" src="INLINE_IMAGE:1" style="width: 80px;"></p>'
  post.content.form.body = { name: 'body', value: old }
  await openAs(page, tenant, tenant.data.members[0]!, '/posts/1')
  await page.getByRole('article').getByRole('button', { name: 'Edit', exact: true }).click()
  const text = page.getByRole('textbox', { name: 'Text' })
  await text.click()
  await page.keyboard.press('ControlOrMeta+End')
  await page.keyboard.type(start!)

  const arrive = tenant.hold('slow.svg')
  // Two failures, one for the first upload and one for the retry.
  tenant.reply('lost.svg', { status: 500, body: {}, times: 2 })
  await pastePictures(page, ['slow.svg', 'lost.svg'])
  await page.keyboard.type(during!)
  await page.getByRole('button', { name: 'Retry upload' }).waitFor()
  await expectSound(page, page.locator('[data-upload=failed]'), 'a failed upload')
  await page.getByRole('button', { name: 'Retry upload' }).click()
  await expect.poll(() => tenant.received('lost.svg')).toHaveLength(2)
  await page.getByRole('button', { name: 'Cancel upload' }).click()
  // The picture that was there before and the one still uploading; the cancelled one leaves
  // nothing behind.
  await expect.poll(() => text.locator('img').count()).toBe(2)
  expect(await text.evaluate((element) => element === document.activeElement)).toBe(true)
  await page.keyboard.press('ControlOrMeta+End')
  // Typed before the held picture arrives, so putting the finished picture in place must not
  // disturb the words around it.
  await page.keyboard.type(end!)
  arrive()
  await page.locator('[data-upload]').waitFor({ state: 'detached' })
  const linesOf = async (paragraph: Locator) => (await paragraph.innerText()).replaceAll('\ufeff', '').split('\n')
  const written = await linesOf(text.locator('p'))
  await page.getByRole('button', { name: 'Publish changes' }).click()

  const { id } = tenant.data.attachments.find(({ name }) => name === 'slow.svg')!
  const picture = `<img class="fr-dii" src="INLINE_IMAGE:${id}">`
  await expect
    .poll(() => post.content.form.body?.value)
    .toBe(old.replace('</p>', `${start}${picture}${during}${end}</p>`))
  // The failed picture is not among the attachments.
  expect(post.content.attachments.map(({ id, inline }) => [id, inline])).toEqual([
    [1, true],
    [id, true],
  ])
  expect(tenant.received('slow.svg')).toHaveLength(1)
  await page.getByRole('article').getByRole('button', { name: 'Edit', exact: true }).waitFor()
  await expect.poll(() => page.locator('img.inline-image').count()).toBe(2)
  expect(await linesOf(page.locator('p', { hasText: end }))).toEqual(written)
  await expectProblems(problems, /a status of 500/)
})

test("all files of a post come in one archive, whose address doesn't hold the member's keys", async ({
  page,
  server: { tenant },
}) => {
  const post = tenant.data.posts.find(({ id }) => id === 1)!
  const [file] = post.content.attachments
  // Two copies of an existing attachment under new ids. They are not inline, so they count as
  // files of their own and not as pictures in the text.
  post.content.attachments = [2001, 2002].map((id) => ({ ...file!, id, inline: false, draft: false }))
  await openAs(page, tenant, tenant.data.members[0]!, '/posts/1')
  // Both waits begin before the click and are awaited after it, or a quick answer could be missed.
  const request = page.waitForRequest(/\/zip\//)
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Download all attachments' }).click()
  expect(new URL((await request).url()).search).toBe('')
  expect((await download).suggestedFilename()).toBe('attachments.zip')
})
