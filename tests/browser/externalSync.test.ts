/*
 * Switches off a synchronisation twice: the first attempt is refused with a drawn reason, the
 * second goes through. After each, the switch on the page and the setting on the server have to
 * agree.
 */
import { expect } from 'vitest'
import { expectSound } from './accessibility'
import { openAs } from './member'
import { expectProblems, test } from './test'
import { drawWords } from './writing'

test('a synchronisation that the server won’t switch off stays on, and says why', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, settings } = tenant.data
  const support = members.find(({ username }) => username === 'AppSupport')!
  const [name, reason] = [drawWords(random, 2), drawWords(random, 3)]
  const sync = Object.assign(settings.externalSync.syncSettings[0]!, { name })

  await page.emulateMedia({ reducedMotion: 'reduce' })
  await openAs(page, tenant, support, '/membermanagement#external-sync')
  const control = page.getByRole('group', { name }).getByRole('switch')
  // The error is given once, so the second click below gets the server's ordinary answer.
  tenant.reply('SetExternalSyncInactive', { error: reason, times: 1 })
  await control.click()
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // The reason is already on the page by now, so a switch that had moved ahead of the answer must
  // be back.
  expect([await control.isChecked(), sync.active]).toEqual([true, true])
  await control.click()
  await expect.poll(() => control.isChecked()).toBe(false)
  expect(sync.active).toBe(false)
  await expectSound(page, page.getByRole('main'), 'synchronisations')
})
