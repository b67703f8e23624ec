import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { CREW_CHAT } from '../chatting'
import { openAs } from '../member'
import { endSession } from '../page'
import { test } from '../test'
import { openPage } from '../usedPages'

const userAgent = 'Mozilla/5.0 Chrome/140 Electron/40'
const download = (page: Page) => page.getByRole('button', { name: 'Click to download' }).last().click()

test('a desktop shell saves files and starts the client anew, and without a channel to it the page does so', async ({
  browser,
  look,
  server: { tenant, url },
}) => {
  const ada = tenant.data.members[0]!
  const bare = await openPage(browser, url, { userAgent })
  await openAs(bare, tenant, ada, CREW_CHAT)
  const [file] = await Promise.all([bare.waitForEvent('popup'), download(bare)])
  await file.close()
  await endSession(tenant, look, ada, bare)

  const told: string[] = []
  const page = await openPage(browser, url, { userAgent })
  await page.exposeFunction('tellShell', (message: string) => {
    told.push(message)
    return message === 'refresh-app' && page.reload()
  })
  await page.addInitScript('window.desktopShell = { send: (message) => void tellShell(message) }')
  await openAs(page, tenant, ada, CREW_CHAT)
  await download(page)
  await endSession(tenant, look, ada, page)
  expect(told).toEqual(['download-btn', 'refresh-app'])
  expect(page.context().pages()).toHaveLength(1)
})
