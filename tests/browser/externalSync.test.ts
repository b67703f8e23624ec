import { expect } from 'vitest'
import { accessibilityFindings } from './accessibility'
import { openAs, openElsewhere } from './member'
import { expectProblems, test } from './test'
import { drawWords } from './writing'

test('a synchronisation that the server won’t switch off stays on, and says why', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, settings } = tenant.data
  const chiara = members[2]!
  const support = members.find(({ username }) => username === 'AppSupport')!
  const [name, reason] = [drawWords(random, 2), drawWords(random, 3)]
  const sync = Object.assign(settings.externalSync.syncSettings[0]!, { name })
  const path = '/membermanagement#external-sync'

  await openAs(page, tenant, support, path)
  const control = page.getByRole('group', { name }).getByRole('switch')
  tenant.reply('SetExternalSyncInactive', { error: reason, times: 1 })
  await control.click()
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  expect([await control.isChecked(), sync.active]).toEqual([true, true])
  await control.click()
  await expect.poll(() => control.isChecked()).toBe(false)
  expect(sync.active).toBe(false)
  expect(await accessibilityFindings(page)).toEqual([])

  const otherPage = await openElsewhere(browser, tenant, chiara, path)
  await otherPage.getByRole('group', { name }).waitFor()
  expect(await otherPage.getByRole('switch').count()).toBe(0)
})
