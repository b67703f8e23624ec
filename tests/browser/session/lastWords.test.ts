import type { Route } from 'playwright-core'
import { expect } from 'vitest'
import { openAs } from '../member'
import { signOut } from '../page'
import { test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'

test('who reloads or signs out in mid-sentence finds all of it, or is asked', async ({
  page,
  random,
  look,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  const { countSaves, replyToSaves, newest } = draftsOf(tenant)
  await page.clock.install()
  await openAs(page, tenant, ada!)
  const { begin, open, title, text } = writingOf(page)
  const heading = drawWords(random)
  let body = ''
  const typeOn = async () => {
    const words = `${drawWords(random)}.`
    body += words
    await page.keyboard.type(words)
  }
  const type = async () => {
    await text.press('ControlOrMeta+End')
    await typeOn()
  }
  const expectAll = () => expect.poll(newest).toEqual({ isDraft: true, title: heading, body: `<p>${body}</p>` })

  await begin('Lost and found')
  await title.pressSequentially(heading)
  await page.reload()
  await expect.poll(newest).toMatchObject({ isDraft: true, title: heading })
  await open(heading)
  await type()
  const held: Route[] = []
  await page.route('/posts?status=draft', (route) => void held.push(route), { times: 1 })
  const reloaded = page.waitForEvent('load')
  await page.evaluate(() => void setTimeout(() => location.reload()))
  await page.waitForRequest('/posts?status=draft')
  await typeOn() // before the next page comes
  await held[0]!.continue()
  await reloaded
  await expectAll()

  // A save that is under way already could be overtaken by the last one: the browser asks.
  await open(heading)
  await type()
  const before = countSaves()
  const endDelay = replyToSaves({ delay: 2000 })
  await page.clock.runFor(4000) // longer than a draft waits for a pause
  await expect.poll(countSaves).toBe(before + 1)
  await type()
  const asked = page.waitForEvent('dialog')
  await page.evaluate(() => void setTimeout(() => location.reload()))
  await (await asked).dismiss()
  await type()
  endDelay()
  await signOut(page)
  await page.getByPlaceholder(look.phrases.login_password).waitFor()
  await expectAll()
})

test('a text too long to outlive its page is asked about', async ({ page, random, server: { tenant } }) => {
  const { newest } = draftsOf(tenant)
  const heading = drawWords(random)
  const body = drawWords(random, 8000)
  await openAs(page, tenant, tenant.data.members[0]!)
  const { begin, title, text } = writingOf(page)
  await begin('Lost and found')
  await title.fill(heading)
  await expect.poll(newest).toMatchObject({ title: heading })
  await text.click()
  await page.keyboard.insertText(body)
  const asked = page.waitForEvent('dialog')
  await page.evaluate(() => void setTimeout(() => location.reload()))
  await (await asked).dismiss()
  await expect.poll(newest).toEqual({ isDraft: true, title: heading, body: `<p>${body}</p>` })
})
