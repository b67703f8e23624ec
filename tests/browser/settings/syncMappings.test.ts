/*
 * Edits two tabs of one directory's dialog, mappings and exclusion rules, and saves them one after
 * the other. Unsaved input has to outlast a change of tab, a refused save and a cancelled attempt
 * to close. Meanwhile a colleague's rule is put into the stored data, and the final save must keep
 * it beside the new one.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { administratorOf, openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('mappings and rules of a directory are kept until each is saved, beside those of a colleague', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const draw = () => drawWords(random, 1)
  const [name, reason, rule, theirRule] = [draw(), draw(), draw(), draw()]
  const keys = [draw(), draw(), draw()]
  // Object.assign returns the stored record itself, so later reads of sync show what was saved.
  const sync = Object.assign(tenant.data.settings.externalSync.syncSettings[0]!, { name })
  // A copy, as the stored list may be changed in place by the save.
  const before = [...sync.userAttributes!]
  await openAs(page, tenant, administratorOf(tenant), `/membermanagement?syncSettingId=${sync.id}#external-sync`)

  const dialog = page.getByRole('dialog', { name })
  const press = (button: string) => dialog.getByRole('button', { name: button, exact: true }).click()
  const choose = (tab: string) => dialog.getByRole('tab', { name: tab }).click()
  /** In a row that was just added. */
  const pickFirst = async () => {
    // Matches the combobox only while it has the focus, so this also proves that adding a row
    // moves the focus into it.
    await dialog.getByRole('combobox').and(page.locator(':focus')).press('Enter')
    await page.getByRole('option').nth(1).click()
  }
  await choose('User attributes')
  for (const key of keys) {
    await press('Add another mapping')
    await pickFirst()
    await dialog.getByRole('textbox', { name: 'Sync key' }).last().fill(key)
  }
  await choose('User filters')
  await press('Add user exclusion option')
  await expectSound(page, dialog, 'an empty rule')
  await pickFirst()
  await dialog.getByRole('textbox', { name: 'Rule' }).last().fill(rule)
  // Added after the dialog has loaded, so the open form knows nothing of this rule.
  sync.userExclusionOptions!.push({ type: 'email', matchType: 'Exact Match', rule: theirRule })

  await choose('User attributes')
  // The first save is refused and the second goes through, with the three keys still in the form.
  tenant.reply('UpdateExternalSyncUserAttributes', { error: reason, times: 1 })
  await press('Save')
  await dialog.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  await expectSound(page, dialog, 'refused mappings')
  await press('Save')
  await page.getByText(`Successfully updated user profile mappings for "${name}"`).waitFor()
  // Turning custom into a boolean makes a missing value and false compare as equal.
  expect(sync.userAttributes!.map(({ syncKey, custom }) => [syncKey, !!custom])).toEqual([
    ...before.map(({ syncKey, custom }) => [syncKey, !!custom]),
    ...keys.map((key) => [key, false]),
  ])

  await page.keyboard.press('Escape')
  // Escape brings up a question because the rule is still unsaved; Cancel keeps the dialog and its
  // contents.
  await page.getByRole('button', { name: 'Cancel' }).click()
  await choose('User filters')
  await press('Save')
  await dialog.waitFor({ state: 'detached' })
  // The colleague's rule was stored first, so the new one follows it.
  expect(sync.userExclusionOptions!.map((each) => each.rule).slice(-2)).toEqual([theirRule, rule])
})
