import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { FrameLocator, Page } from 'playwright-core'
import { expect, onTestFinished } from 'vitest'
import { sendSignIn } from './page'
import { expectProblems, test } from './test'

const wish = (page: Page | FrameLocator, text: string) => page.getByRole('button', { name: text }).first().click()
const answers = (page: Page | FrameLocator) => page.locator('#messages').innerText()

test('pages of another host speak to the client from frames and windows', async ({
  page,
  context,
  look,
  server,
  problems,
}) => {
  const { data, pluginPages } = server.tenant
  const host = createServer((req, res) => pluginPages.handle(req, res))
  await new Promise<void>((done) => host.listen(0, '127.0.0.1', done))
  onTestFinished(() => {
    host.close()
    host.closeAllConnections()
  })
  pluginPages.origin = `http://127.0.0.1:${(host.address() as AddressInfo).port}`
  for (const { typeSpecificProps: link } of data.plugins)
    link.url = `${link.url}`.replace(`${server.url}/plugin-pages`, `${pluginPages.origin}/plugin-pages`)

  await page.goto('/apps/wide')
  await sendSignIn(page, look, data.members[0]!)
  const frame = page.frameLocator('iframe[name="brevanto-link-frame"]')
  await wish(frame, 'getDeviceInfo')
  await expect.poll(() => answers(frame)).toContain('"device":"DESKTOP"')
  await wish(frame, 'changeHash')
  await expect.poll(() => page.url()).toBe(`${server.url}/apps/wide#friday`)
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
  await frame.locator('body').evaluate((_, url) => location.assign(url), `${server.url}/plugin-pages/stranger`)
  await frame.getByRole('heading', { name: 'stranger' }).waitFor()
  await wish(frame, 'getDeviceInfo') // if it were, the handler's warning would stay among the problems

  await page.goto('/apps/wide-sso')
  await wish(frame, 'setItem')
  await wish(frame, 'getItem')
  await expect.poll(() => answers(frame)).toContain('"value":{"day":5}')

  const [opened] = await Promise.all([context.waitForEvent('page'), page.goto('/apps/external')])
  await wish(opened, 'changeUrl')
  await expect.poll(() => page.url()).toBe(`${server.url}/notifications`)
})
