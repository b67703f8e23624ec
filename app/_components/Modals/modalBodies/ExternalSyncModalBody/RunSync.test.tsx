/*
 * Tests RunSync against a tenant that is created anew for each test and whose answers are held
 * back, refused or lost. The requests that were sent show how often a run was started, and the
 * status text shows which run the member sees. Each test first waits for the initial status,
 * because the button can't be pressed before that. Where a test sets coming on a synchronisation,
 * it decides which statuses the next reads bring.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { answerWith } from 'tests/answerWith'
import { changeUnanswered } from 'tests/changeUnanswered'
import { cutLine } from 'tests/cutLine'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { RunSync } from './RunSync'

/**
 * Ids in the data of the tenant: the member who looks at the dialog, a synchronisation whose last
 * run succeeded, and one without a run.
 */
const [chiara, hasRun, neverRan] = [3, 1, 2]
const isUnsaved = () => false
function open(syncSettingId = hasRun) {
  const tenant = createTenant()
  const drawn = renderWithTenant(<RunSync syncSettingId={syncSettingId} isUnsaved={isUnsaved} />, {
    tenant,
    userId: chiara,
  })
  // The list of requests is filtered anew at each call, so a count also holds what was sent after
  // opening.
  return { ...drawn, tenant, countStarts: () => drawn.sent.filter((each) => 'StartSync' in each).length }
}
const runButton = () => screen.findByRole<HTMLButtonElement>('button', { name: 'Run now' })
const refresh = () => userEvent.click(screen.getByRole('button', { name: 'Refresh' }))

test('a run is started once, however late the answer and its status come', async () => {
  const { tenant, sent, rerender, countStarts } = open()
  await screen.findByText('Status: SUCCEEDED')
  // The answer is held back until answer() is called below, so both the double click and the new
  // mount fall into the time in which the start is unanswered.
  const answer = tenant.hold('StartSync')
  await userEvent.dblClick(await runButton())
  // another tab, and back
  rerender(<RunSync key="again" syncSettingId={hasRun} isUnsaved={isUnsaved} />)
  // The new key mounts a fresh component that knows nothing of the click. It reads the status
  // itself and finds the run, although its start hasn't been answered.
  await screen.findByText('Status: SUBMITTED')
  expect((await runButton()).disabled).toBe(true)

  const countReads = () => sent.filter((each) => 'GetSyncJobStatus' in each).length
  const readsBefore = countReads()
  // The read that follows the answer fails once. The button has to stay disabled then, since the
  // last known status is of a run that hasn't ended.
  tenant.reply('GetSyncJobStatus', { error: 'The tide is out', times: 1 })
  answer()
  await expect.poll(countReads).toBe(readsBefore + 1)
  expect((await runButton()).disabled).toBe(true)
  // Each refresh brings the next status; the button is free again after the last one and not
  // before.
  for (const status of ['SUBMITTED', 'RUNNING', 'SUCCEEDED']) {
    await refresh()
    await screen.findByText(`Status: ${status}`)
  }
  expect((await runButton()).disabled).toBe(false)
  expect(countStarts()).toBe(1)
  // the list behind the dialog hears of it
  await expect.poll(() => sent.some((each) => 'GetExternalSyncSettings' in each)).toBe(true)
})

// A reason given by the server is shown in its own words, while a bare server error is replaced by
// a phrase for the member.
test.each([
  ['The directory is away', 'The directory is away'],
  ['Internal server error', /^The server has a problem/],
])('a start that is refused with "%s" says why, and can be tried again at once', async (error, reason) => {
  const { tenant, countStarts } = open()
  await screen.findByText('Status: SUCCEEDED')
  tenant.reply('StartSync', { error, times: 1 })
  answerWith(tenant, 'StartSync', null)
  await userEvent.click(await runButton())
  await screen.findByText(reason)
  // The refused start leaves the status of the earlier run in place, and with it the enabled
  // button.
  screen.getByText('Status: SUCCEEDED')
  await userEvent.click(await runButton())
  await screen.findByText('Status: SUBMITTED')
  expect(screen.queryByText(reason)).toBeNull()
  expect(countStarts()).toBe(2)
})

test('whoever comes second sees the run that a colleague has started', async () => {
  const { tenant } = open()
  await screen.findByText('Status: SUCCEEDED')
  // Set after the first read, so the screen still says SUCCEEDED and the button can be pressed
  // although the colleague's run is under way.
  tenant.data.settings.externalSync.syncSettings.find(({ id }) => id === hasRun)!.coming = Array(4).fill('RUNNING')
  await userEvent.click(await runButton())
  await screen.findByText('This synchronisation is running already')
  await screen.findByText('Status: RUNNING')
  expect((await runButton()).disabled).toBe(true)
})

test.each([
  ['is under way', ['RUNNING', 'RUNNING', 'SUCCEEDED']],
  ['is over', ['FAILED']],
])('a start that the browser has sent once more by itself leaves no failure where the run %s', async (_, coming) => {
  const { tenant } = open()
  await screen.findByText('Status: SUCCEEDED')
  const sync = tenant.data.settings.externalSync.syncSettings.find(({ id }) => id === hasRun)!
  const { execute } = tenant
  // Carries out the start twice and passes on the second result, which is the refusal caused by
  // the first. The coming statuses are set after both, so the reads that follow see the run as
  // under way or already over.
  tenant.execute = async (...request) => {
    if (request[0].operationName !== 'StartSync') return execute(...request)
    await execute(...request)
    const refusal = await execute(...request)
    sync.coming = coming
    return refusal
  }
  await userEvent.click(await runButton())
  await screen.findByText(/Status: (RUNNING|FAILED)/)
  // The message could still appear while the start is being settled, so its absence means
  // something only once the button is no longer busy.
  await expect.poll(async () => (await runButton()).getAttribute('aria-busy')).not.toBe('true')
  expect(screen.queryByText(/running already/)).toBeNull()
})

test('a run that the server tells of late leaves no failure once it shows', async () => {
  const { tenant } = open()
  await screen.findByText('Status: SUCCEEDED')
  const sync = tenant.data.settings.externalSync.syncSettings.find(({ id }) => id === hasRun)!
  loseAnswer(tenant, 'StartSync')
  // The end is the same as before the start, so this status looks like that of the old run. It is
  // given until catchUp() is called.
  const late = { status: 'SUCCEEDED', stoppedAt: sync.lastActivityTimestamp }
  const catchUp = tenant.reply('GetSyncJobStatus', { body: { data: { getSyncJobStatus: late } } })
  await userEvent.click(await runButton())
  await screen.findByText(/can’t be reached/)
  catchUp()
  // This refresh finds a new run, which takes back the failure that was shown.
  await refresh()
  await screen.findByText(/Status: (SUBMITTED|RUNNING)/)
  expect(screen.queryByText(/can’t be reached/)).toBeNull()
})

test('a colleague’s run isn’t taken for the one whose answer got lost', async () => {
  const { tenant } = open()
  await screen.findByText('Status: SUCCEEDED')
  // The run on screen belongs to the colleague. It must not clear the message, because the
  // member's own start is still uncertain.
  tenant.data.settings.externalSync.syncSettings.find(({ id }) => id === hasRun)!.coming = Array(9).fill('RUNNING')
  loseAnswer(tenant, 'StartSync')
  await userEvent.click(await runButton())
  await screen.findByText(/can’t be reached/)
  screen.getByText('Status: RUNNING')
})

test.each([
  ['up', false, false],
  ['down for a while', true, false],
  ['down until the member tries again', true, true],
])(
  'a run whose answer got lost has started once, and so does the next one: the line is %s',
  async (_, isDown, isTriedAgain) => {
    const { tenant, countStarts } = open()
    await screen.findByText('Status: SUCCEEDED')
    const press = async () => userEvent.click(await runButton())
    // The second round shows that nothing remembered from the first lost answer swallows the next
    // start: one request is counted after the first round and two after the second.
    for (const start of [1, 2]) {
      await changeUnanswered(tenant, 'StartSync', isDown, press)
      if (isTriedAgain) await press()
      await screen.findByText(/Status: (SUBMITTED|RUNNING)/, {}, { timeout: 3000 })
      await expect.poll(() => screen.queryByText(/can’t be reached/)).toBeNull()
      // Refreshes until the run is over, since the next round needs an enabled button.
      await expect.poll(() => refresh().then(() => screen.queryByText('Status: SUCCEEDED'))).toBeTruthy()
      expect(countStarts()).toBe(start)
    }
  },
)

test('a run that is over before the member tries again isn’t started twice', async () => {
  const { tenant, sent, countStarts } = open()
  await screen.findByText('Status: SUCCEEDED')
  const mend = cutLine(tenant, 'StartSync')
  await userEvent.click(await runButton())
  await screen.findByText(/can’t be reached/)
  // The run ends while the line is still cut, so the second press finds a finished run and not one
  // under way. It counts as the one that was started: the message goes and no second request is
  // sent.
  tenant.data.settings.externalSync.syncSettings.find(({ id }) => id === hasRun)!.coming = ['SUCCEEDED']
  mend()
  await userEvent.click(await runButton())
  await expect.poll(() => sent.some((each) => 'GetExternalSyncSettings' in each)).toBe(true)
  expect(screen.queryByText(/can’t be reached/)).toBeNull()
  expect(countStarts()).toBe(1)
})

test('a run that ended while its status stood there isn’t taken for the one that never started', async () => {
  const { tenant, countStarts } = open()
  await screen.findByText('Status: SUCCEEDED')
  const sync = tenant.data.settings.externalSync.syncSettings.find(({ id }) => id === hasRun)!
  // The stored end is now 60 later than the one on screen, as if another run had ended since the
  // status was read. A later end alone must not pass for the start that failed.
  sync.lastActivityTimestamp! += 60
  const { execute } = tenant
  tenant.execute = async (...request) => {
    // The start fails before it reaches the tenant, so no run comes of it. It still counts as
    // sent, which is why two starts are expected at the end.
    if (request[0].operationName === 'StartSync') throw new TypeError('Failed to fetch')
    return execute(...request)
  }
  await userEvent.click(await runButton())
  await screen.findByText(/can’t be reached/)
  tenant.execute = execute
  await userEvent.click(await runButton())
  await screen.findByText('Status: SUBMITTED')
  expect(countStarts()).toBe(2)
})

test('a status that can’t be read isn’t taken for a directory that never ran', async () => {
  const { tenant, rerender } = open(neverRan)
  await screen.findByText('Status: N/A')
  screen.getByText('Last run: N/A')
  expect((await runButton()).disabled).toBe(true)

  tenant.reply('GetSyncJobStatus', { error: 'The tide is out', times: 1 })
  // Without a new key the same component goes on with another id, so the answer for the first
  // synchronisation must not be shown for the second when its read fails.
  rerender(<RunSync syncSettingId={hasRun} isUnsaved={isUnsaved} />)
  await screen.findByText('The tide is out')
  expect(screen.queryByText(/N\/A/)).toBeNull()
  expect((await runButton()).disabled).toBe(true)
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await screen.findByText('Status: SUCCEEDED')
})
