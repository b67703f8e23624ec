import type { Route } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { CREW_CHAT, chatOf } from '../chatting'
import { commentAs } from '../conversation'
import { drawMember, openAs } from '../member'
import { expectProblems, test } from '../test'
import { asksToLeave } from '../unsent'
import { drawWords, writingOf } from '../writing'

test('twelve files are on their way to a chat at once, and no news takes away what is told of them', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const ada = drawMember(tenant, random, { id: 1 })
  const names = Array.from({ length: 12 }, (_, place) => `${drawWords(random, 1)} ${place}.txt`)
  const refused = [names[4]!, names[9]!]
  for (const name of refused) tenant.reply(name, { status: 413, body: {} })
  const uploads: Route[] = []
  await page.route('**/chat.json*', (upload) => void uploads.push(upload))
  await page.setViewportSize({ width: 390, height: 844 })
  await openAs(page, tenant, ada, CREW_CHAT)
  const dialog = page.getByRole('dialog')
  const notice = page.getByRole('list', { name: 'Attachments' })
  const news = page.locator('.toast-container').getByRole('button', { name: `${ben.displayName} mentioned you` })
  const mention = () => commentAs(tenant, ben.id, 1, `@${ada.alias}`)

  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Attach file' }).click()
  await dialog.getByRole('button', { name: 'Add attachment' }).click()
  await (await chooser).setFiles(names.map((name) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })))
  await dialog.getByRole('button', { name: 'Upload', exact: true }).click()
  await expect.poll(() => uploads.length).toBe(names.length)
  await expectSound(page, notice, 'files on their way')
  expect(await notice.evaluate((list) => list.scrollHeight > list.clientHeight), 'it scrolls').toBe(true)
  const [{ y, height }, field] = [(await notice.boundingBox())!, (await chatOf(page).field.boundingBox())!]
  expect(y + height).toBeLessThan(field.y)

  await mention()
  await news.click()
  await news.waitFor({ state: 'detached' })
  await notice.getByText(names[0]!).waitFor()
  expect(await asksToLeave(page)).toBe(true)

  await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
  await notice.waitFor({ state: 'hidden' }) // it would cover what is to be filled in
  await writingOf(page).press('Close')
  await notice.waitFor()

  for (const upload of uploads) await upload.continue()
  await expect.poll(() => notice.getByRole('listitem').count()).toBe(refused.length)
  for (const name of refused) await notice.getByRole('alert').getByText(name).waitFor()
  expect(await asksToLeave(page)).toBe(false)
  await page.goBack()
  await mention()
  await news.waitFor()
  await notice.getByRole('button', { name: `Close: ${refused[0]}` }).click()
  await expect.poll(() => notice.getByRole('listitem').allInnerTexts()).toEqual([expect.stringContaining(refused[1]!)])
  await expectProblems(problems, /413/)
})
