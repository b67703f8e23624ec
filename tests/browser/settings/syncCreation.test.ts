/*
 * Makes a directory synchronisation from start to finish: its type and custom settings, a sign-in
 * server created from within the same dialog, a connection test that fails once, and the creation
 * itself. The new record is then edited to show that custom settings are replaced as a whole.
 * Requests are counted and stored records compared, so that neither a double click nor a later
 * edit leaves anything extra behind.
 */
import { expect } from 'vitest'
import { openAs, supportOf } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a synchronisation is tested and made once, with a sign-in server of its own; later it holds just what is written', async ({
  page,
  problems,
  random,
  server: { tenant },
}) => {
  const { members, settings } = tenant.data
  const { authSettings, syncSettings } = settings.externalSync
  const [server, type, region, reason] = [2, 1, 2, 3].map((count) => drawWords(random, count))
  // The connection test looks up this member by username and must show the matching email.
  const found = members[1]!
  await openAs(page, tenant, supportOf(tenant), '/membermanagement#external-sync')
  await page.getByRole('button', { name: 'Create new Sync' }).click()
  const dialog = page.getByRole('dialog', { name: 'Create new Sync' })
  // Looked up on the page and not inside the dialog, because the edit dialog further down uses it
  // again.
  const text = page.getByRole('textbox', { name: 'Custom settings:' })
  await dialog.getByRole('textbox', { name: 'Sync Type' }).fill(`google-${type}`)
  // A list inside the object checks that nested values are stored as JSON and not as text.
  await text.fill(JSON.stringify({ region, sea: [7] }))

  await dialog.getByRole('button', { name: 'Create new Auth Server' }).click()
  const serverDialog = page.getByRole('dialog', { name: 'Create new auth server' })
  await serverDialog.getByRole('textbox', { name: 'Name' }).fill(server!)
  await serverDialog.getByRole('button', { name: 'Create new Auth Server' }).click()
  await serverDialog.waitFor({ state: 'detached' })
  // Safe to read once the inner dialog has gone, as the record is stored by then. The option is
  // labelled with name and id together, like "name (4)".
  const authServerId = authSettings.at(-1)!.id
  await dialog.getByRole('combobox', { name: 'Select Auth Server' }).click()
  await page.getByRole('option', { name: `${server} (${authServerId})` }).click()

  await dialog.getByRole('button', { name: 'Test connection' }).click()
  const tests = page.getByRole('dialog', { name: 'Test connection' })
  await tests.getByRole('textbox', { name: 'User to test' }).fill(found.username)
  // Enter sends the first attempt, which is refused; the button then sends a second one with the
  // same username still in place.
  tenant.reply('TestSyncConnection', { error: reason, times: 1 })
  await page.keyboard.press('Enter')
  await tests.getByText(reason!).waitFor()
  await expectProblems(problems, new RegExp(reason!))
  await tests.getByRole('button', { name: 'Test connection' }).click()
  await expect.poll(() => tests.getByRole('textbox', { name: 'JSON' }).inputValue()).toContain(found.email)
  await tests.getByRole('button', { name: 'Close' }).click()

  await dialog.getByRole('button', { name: 'Create new sync setting' }).dblclick()
  await dialog.waitFor({ state: 'detached' })
  // Two clicks, one request: the dialog has to ignore the second.
  expect(tenant.received('CreateExternalSync')).toHaveLength(1)
  // This is the stored object itself, so the checks after the edit see its new values.
  const made = syncSettings.at(-1)!
  const connection = { type: `google-${type}`, authServerId }
  expect(made).toMatchObject({ ...connection, typeSpecificProps: { region, sea: [7] } })

  await page.getByRole('button', { name: `Edit: ${made.name}` }).click()
  await page.getByRole('checkbox', { name: 'Keep members who have left the directory' }).check()
  // The list under sea is left out on purpose; it must be gone after saving.
  await text.fill(JSON.stringify({ region: `${region}!` }))
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  // Type and sign-in server were not touched in the edit and have to survive it.
  expect(made).toMatchObject(connection)
  // toEqual allows no further keys, so the old sea would fail here. The checkbox adds its own key
  // beside the written ones.
  expect(made.typeSpecificProps).toEqual({ region: `${region}!`, skipDeleteLocalUsersNoLongerOnRemote: true })
})
