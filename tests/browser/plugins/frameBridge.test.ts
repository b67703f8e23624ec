import type { FrameLocator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawMember, openAs, storedBy } from '../member'
import { signIn, signOut } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

const wish = (page: Page | FrameLocator, text: string) => page.getByRole('button', { name: text }).first().click()
const answers = (page: Page | FrameLocator) => page.locator('#messages').innerText()

test('pages of another host speak to the client from frames and windows', async ({
  page,
  context,
  pluginPages: _,
  server: { tenant, url: home },
  problems,
}) => {
  await openAs(page, tenant, tenant.data.members[0]!, '/apps/wide')
  const frame = page.frameLocator('iframe[name="brevanto-link-frame"]')
  await wish(frame, 'getDeviceInfo')
  await expect.poll(() => answers(frame)).toContain('"device":"DESKTOP"')
  await wish(frame, 'changeHash')
  await expect.poll(() => page.url()).toBe(`${home}/apps/wide#friday`)
  await expectProblems(problems, /handleGetDeviceInfo not tested/)

  // A file is shown, unless it could run as a page of the client.
  const openFile = (type: string, file_name: string) =>
    frame.locator('body').evaluate(
      (_, file) => {
        const arraybuffer = new TextEncoder().encode('<script>document.title = "ran"</script>Grüße').buffer
        window.parent.postMessage({ action: 'openSystemFile', arraybuffer, ...file }, '*')
      },
      { type, file_name },
    )
  const [shown] = await Promise.all([context.waitForEvent('page'), openFile('text/plain; charset=utf-8', 'a.txt')])
  await shown.getByText('</script>Grüße').waitFor()
  await shown.close()
  const [saved] = await Promise.all([page.waitForEvent('download'), openFile('text/html', 'a.html')])
  expect(saved.suggestedFilename()).toBe('a.html')
  await expectProblems(problems, /handelOpenSystemFile not tested/)

  // In the same frame, a page of another host than the client has put there is not heard.
  await frame.locator('body').evaluate((_, url) => location.assign(url), `${home}/plugin-pages/stranger`)
  await frame.getByRole('heading', { name: 'stranger' }).waitFor()
  await wish(frame, 'getDeviceInfo') // if it were, the handler's warning would stay among the problems

  await page.goto('/apps/wide-sso')
  await wish(frame, 'setItem')
  await wish(frame, 'getItem')
  await expect.poll(() => answers(frame)).toContain('"value":{"day":5}')

  const [opened] = await Promise.all([context.waitForEvent('page'), page.goto('/apps/external')])
  await wish(opened, 'changeUrl')
  await expect.poll(() => page.url()).toBe(`${home}/notifications`)
})

test('what a page keeps is its member’s alone, and goes with all else of theirs when they sign out', async ({
  context,
  page,
  look,
  random,
  pluginPages: _,
  server: { tenant },
}) => {
  const words = drawWords(random)
  const pageOf = (tab: Page) => tab.frameLocator('iframe[name="brevanto-link-frame"]')
  const keep = (tab: Page, name: string) =>
    pageOf(tab)
      .locator('body')
      .evaluate((_, item) => window.parent.postMessage({ action: 'setItem', namespaceId: 'roster', ...item }, '*'), {
        name,
        value: words,
      })
  await openAs(page, tenant, drawMember(tenant, random), '/apps/wide')
  await keep(page, 'view')
  await expect.poll(() => answers(pageOf(page))).toContain('Value set for roster-view')
  const other = await context.newPage()
  await other.goto('/apps/wide')
  await wish(pageOf(other), 'getItem')
  await expect.poll(() => answers(pageOf(other))).toContain(words)
  // as the script of the emojis and that of the video calls do
  await page.evaluate(async (text) => {
    localStorage.setItem('epr_suggested', text)
    const opened = indexedDB.open('calls')
    await new Promise((done) => {
      opened.onupgradeneeded = () => opened.result.createObjectStore('words').put(text, 1)
      opened.onsuccess = done
    })
  }, words)
  expect((await storedBy(page)).split(words).length).toBe(4)

  await signOut(page)
  await keep(other, 'last').catch(() => {}) // it may be gone already
  for (const tab of [page, other]) {
    await tab.getByRole('button', { name: look.phrases.log_in }).waitFor()
    expect(await storedBy(tab)).not.toContain(words)
  }
  expect(await page.evaluate(() => Object.keys(localStorage))).toEqual(['main_domain'])

  await page.goto('/apps/wide')
  await signIn(page, look, tenant.data.members[1]!)
  await wish(pageOf(page), 'getItem')
  await expect.poll(() => answers(pageOf(page))).toContain('"value":null')
})
