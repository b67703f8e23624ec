/*
 * Tests the synchronisation page of member management: switching a directory off, running it and
 * adding an exclusion, and editing a sign-in server by keyboard. Each test takes its record
 * straight from the tenant's settings, so that what the page shows can be compared with what the
 * server holds. Names are drawn and written into these records before the page is opened, because
 * the controls are found by them. Refusals, double presses and a shared link are the cases where
 * screen and server could drift apart.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { administratorOf, openAs, openElsewhere, rememberMember, supportOf } from '../member'
import { showIn, tabTo, watchFocus } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a synchronisation that the server won’t switch off stays on, and says why', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { settings } = tenant.data
  const [name, reason] = [drawWords(random, 2), drawWords(random, 3)]
  // Object.assign gives back the record itself, not a copy, so `sync.active` further down is the
  // server's current value.
  const sync = Object.assign(settings.externalSync.syncSettings[0]!, { name })

  await openAs(page, tenant, supportOf(tenant), '/membermanagement#external-sync')
  const control = page.getByRole('group', { name }).getByRole('switch')
  // The first request is refused and the second reaches the usual handling, so the same click
  // first fails and then works.
  tenant.reply('SetExternalSyncInactive', { error: reason, times: 1 })
  await control.click()
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // The switch has to stand where the server does: still on after the refusal.
  expect([await control.isChecked(), sync.active]).toEqual([true, true])
  await control.click()
  await expect.poll(() => control.isChecked()).toBe(false)
  expect(sync.active).toBe(false)
  await expectSound(page, page.getByRole('main'), 'synchronisations')
})

test('on a phone, a link shows how a directory was synchronised last; it is run once, and leaves out one more', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const { members, settings } = tenant.data
  const sync = settings.externalSync.syncSettings[0]!
  sync.name = drawWords(random, 2)
  const rule = drawWords(random, 1)
  const link = `/membermanagement?syncSettingId=${sync.id}#external-sync`

  await page.setViewportSize({ width: 390, height: 844 })
  // The member is stored first, so that the link is the first address the page loads, as when
  // someone follows it from elsewhere.
  await rememberMember(page, tenant, administratorOf(tenant))
  await page.goto(link)
  const dialog = page.getByRole('dialog', { name: sync.name })
  await dialog.getByText('Status: SUCCEEDED').waitFor()
  // The second press of the double click must not start another run; the count of received
  // requests shows it further down.
  await dialog.getByRole('button', { name: 'Run now' }).dblclick()
  // The former run also ended with SUCCEEDED. Waiting for SUBMITTED first makes sure that the
  // states after it belong to the new run.
  await dialog.getByText('Status: SUBMITTED').waitFor()
  // Each refresh brings the run one state further, so each state has to be seen before the next
  // press.
  for (const status of ['RUNNING', 'SUCCEEDED']) {
    await dialog.getByRole('button', { name: 'Refresh' }).click()
    await dialog.getByText(`Status: ${status}`).waitFor()
  }
  await expectSound(page, dialog, 'a run')
  expect(tenant.received('StartSync')).toHaveLength(1)

  await dialog.getByRole('tab', { name: 'User filters' }).click()
  await dialog.getByRole('button', { name: 'Add user exclusion option' }).click()
  // The new exclusion is the last in the list, after those that the directory already had.
  await dialog.getByRole('combobox', { name: 'Type' }).last().click()
  await page.getByRole('option', { name: 'Email' }).click()
  await dialog.getByRole('textbox', { name: 'Rule' }).last().fill(rule)
  await dialog.getByRole('button', { name: 'Save' }).click()
  await dialog.waitFor({ state: 'detached' })
  await page.getByRole('group', { name: sync.name }).waitFor()
  // The address still names the directory after the dialog is closed, and that must not open it
  // again.
  expect(await page.getByRole('dialog').count()).toBe(0)
  expect(page.url()).toBe(tenant.data.origin + link)
  // The test never chooses how to match, so an exact match is what a new rule starts with.
  expect(sync.userExclusionOptions!.at(-1)).toEqual({ type: 'email', matchType: 'Exact Match', rule })
  await page.reload()
  await page.getByRole('group', { name: sync.name }).waitFor()

  const member = members.find(({ adminLevel }) => adminLevel === 'none')!
  // The same link in the hands of a member who is no administrator must open no dialog.
  const elsewhere = await openElsewhere(browser, tenant, member, link)
  await elsewhere.getByRole('tab').first().waitFor()
  expect(await elsewhere.getByRole('dialog').count()).toBe(0)
  expect(await page.getByRole('dialog').count()).toBe(0) // the link was followed before the reload
})

test.for(['light', 'dark'] as const)(
  'by keyboard alone a sign-in server gets another search base, commas and all: %s',
  async (colorScheme, { context, page, random, server: { tenant } }) => {
    const { settings } = tenant.data
    const server = settings.externalSync.authSettings.find(({ type, deleted }) => type === 'ldap' && !deleted)!
    server.name = drawWords(random, 2)
    // A copy, since the save may change the record in place and the comparison would then be of
    // the record with itself.
    const before = structuredClone(server.typeSpecificProps!)
    // The comma is part of one search base: `ou=x,dc=example` has to arrive as a single entry, not
    // as `ou=x` and `dc=example`.
    const searchBase = `ou=${drawWords(random, 1)},dc=example`

    // Without these permissions the script could not fill the clipboard that the paste takes its
    // text from.
    await context.grantPermissions(['clipboard-read', 'clipboard-write'])
    await showIn(page, tenant, colorScheme)
    await openAs(page, tenant, supportOf(tenant), '/membermanagement#external-sync')
    const edit = page.getByRole('button', { name: `Edit: ${server.name}` })
    await edit.waitFor()
    await page.evaluate((text) => navigator.clipboard.writeText(text), searchBase)
    const unseen = await watchFocus(page)
    await tabTo(page, edit, 'Shift+Tab')
    await expectSound(page, page.getByRole('main'), `the servers, ${colorScheme}`)
    await page.keyboard.press('Enter')
    const dialog = page.getByRole('dialog', { name: server.name })
    const field = dialog.getByRole('combobox', { name: 'Search domain base' })
    await field.waitFor()
    await dialog.locator('[inert]').waitFor({ state: 'detached' }) // until the server has been read
    await tabTo(page, field)
    await page.keyboard.press('Control+V')
    // The pasted text is found as text of the dialog, not as the value of a field, so it has
    // become an entry without another key.
    await dialog.getByText(searchBase).waitFor()
    await expectSound(page, dialog, `a server, ${colorScheme}`)
    await tabTo(page, dialog.getByRole('button', { name: 'Save' }))
    await page.keyboard.press('Enter')
    await dialog.waitFor({ state: 'detached' })
    // After the dialog closes, the keyboard must go on at the button that opened it.
    await expect.poll(() => edit.evaluate((each) => each === document.activeElement)).toBe(true)
    // Everything else of the server stays as it was, and the earlier search bases keep their order
    // before the new one.
    expect(server.typeSpecificProps).toEqual({
      ...before,
      search_domain_base: [...(before.search_domain_base as string[]), searchBase],
    })
    expect(await unseen()).toEqual([])
  },
)
