/*
 * Sets up a SAML sign-in server while its provider fills in a form in a popup, then renames and
 * saves it in the dialog that stayed open. The stored record must hold both the new name and the
 * provider's entries, which reached the server by another page.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs, supportOf } from '../member'
import { showIn } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

test('a SAML server keeps what its provider entered while it was being set up', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { authSettings } = tenant.data.settings.externalSync
  // Counted beforehand so that slice(before) yields just what this test adds.
  const before = authSettings.length
  const [name, renamed, entered] = [drawWords(random, 1), drawWords(random, 2), drawWords(random, 1)]
  await showIn(page, tenant, 'dark')
  await openAs(page, tenant, supportOf(tenant), '/membermanagement#external-sync')
  await page.getByRole('button', { name: 'Create new auth server' }).click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('combobox').click()
  await page.getByRole('option', { name: /^SAML/ }).click()
  const nameField = dialog.getByRole('textbox', { name: 'Name' })
  await nameField.fill(name)
  // Pressed twice, yet the comparison at the end allows for one new record.
  await dialog.getByRole('button', { name: 'Generate entity ID' }).dblclick()

  // The wait starts before the click, or a popup that opens quickly could be missed.
  const opening = page.waitForEvent('popup')
  await dialog.getByRole('link', { name: '/samlsp' }).click()
  const provider = await opening
  for (const field of await provider.getByRole('textbox').all()) await field.fill(entered)
  await provider.getByRole('button', { name: 'Send' }).click()
  await provider.getByText('Thank you').waitFor()
  await provider.close()

  // The dialog was filled before the provider wrote, so saving this name must not put older, empty
  // values over the provider's.
  await nameField.fill(renamed)
  await expectSound(page, dialog, 'sign-in server')
  await dialog.getByRole('button', { name: 'Save' }).click()
  await dialog.waitFor({ state: 'detached' })
  await page.getByRole('group', { name: renamed }).waitFor()
  const { origin } = tenant.data
  // Ids follow on from the existing count: with two servers before, the new one is 3 and its
  // entity id ends in /metadata/3/samlsp.
  const id = before + 1
  expect(authSettings.slice(before)).toMatchObject([
    {
      name: renamed,
      typeSpecificProps: {
        baseurl: origin,
        sp: { entityId: `${origin}/metadata/${id}/samlsp` },
        idp: { entityId: entered, x509cert: entered },
      },
    },
  ])
})
