/*
 * Clicks buttons in embedded pages and checks what the client does in return: its answers appear
 * in the embedded page's list of messages, its actions in the address, in new windows or in
 * downloads. One test goes through a frame, a frame with storage and a separate window in turn.
 * The warnings that some requests cause are claimed on the way, so that any other problem still
 * stands out.
 */
import type { FrameLocator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { openAs } from './member'
import { expectProblems, test } from './test'

const wish = (page: Page | FrameLocator, text: string) => page.getByRole('button', { name: text }).first().click()
const answers = (page: Page | FrameLocator) => page.locator('#messages').innerText()

// pluginPages is named without being used, because vitest sets up an ordinary fixture only for
// tests that ask for it.
test('pages of another host speak to the client from frames and windows', async ({
  page,
  context,
  pluginPages: _,
  server: { tenant, url: home },
  problems,
}) => {
  await openAs(page, tenant, tenant.data.members[0]!, '/apps/wide')
  // Looked up at each use, so the same locator serves after the frame has gone to another page.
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
        // Were this run as a page, the script would vanish from the text; shown as plain text, its
        // closing tag stands before the greeting. The umlauts show whether the bytes are read as
        // UTF-8.
        const arraybuffer = new TextEncoder().encode('<script>document.title = "ran"</script>Grüße').buffer
        window.parent.postMessage({ action: 'openSystemFile', arraybuffer, ...file }, '*')
      },
      { type, file_name },
    )
  // The wait for the new window has to begin before the message is sent, or the event could be
  // missed.
  const [shown] = await Promise.all([context.waitForEvent('page'), openFile('text/plain; charset=utf-8', 'a.txt')])
  await shown.getByText('</script>Grüße').waitFor()
  await shown.close()
  // The same bytes declared as HTML are downloaded instead of shown.
  const [saved] = await Promise.all([page.waitForEvent('download'), openFile('text/html', 'a.html')])
  expect(saved.suggestedFilename()).toBe('a.html')
  await expectProblems(problems, /handelOpenSystemFile not tested/)

  // In the same frame, a page of another host than the client has put there is not heard.
  await frame.locator('body').evaluate((_, url) => location.assign(url), `${home}/plugin-pages/stranger`)
  // Without this wait, the next click could still reach the page that was there before.
  await frame.getByRole('heading', { name: 'stranger' }).waitFor()
  await wish(frame, 'getDeviceInfo') // if it were, the handler's warning would stay among the problems

  await page.goto('/apps/wide-sso')
  await wish(frame, 'setItem')
  await wish(frame, 'getItem')
  // The value comes back as an object, not merely as text.
  await expect.poll(() => answers(frame)).toContain('"value":{"day":5}')

  const [opened] = await Promise.all([context.waitForEvent('page'), page.goto('/apps/external')])
  await wish(opened, 'changeUrl')
  // The request comes from the opened window, but it is the client's own page that moves.
  await expect.poll(() => page.url()).toBe(`${home}/notifications`)
})
