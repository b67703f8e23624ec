import { expect } from 'vitest'
import { expectSound } from './accessibility'
import { profileButton, sendSignIn } from './page'
import { test } from './test'

test('long terms are read from their beginning, and accepted by keyboard', async ({
  page,
  look,
  server: { tenant },
}) => {
  const ada = tenant.data.members[0]!
  const html = `<p>First of all</p>${'<p>Bring a raincoat.</p>'.repeat(90)}`
  const plugin = { id: 99, type: 'TermsAndConditions', label: 'Terms', active: true, deleted: false }
  tenant.data.plugins.push({ ...plugin, typeSpecificProps: { html } })
  ada.clientSettings.termsAndConditionsAccepted = false
  await page.goto('/')
  await sendSignIn(page, look, ada)
  const terms = page.getByRole('dialog')
  await terms.waitFor()
  await expectSound(page, terms, 'terms')
  expect((await terms.getByText('First of all').boundingBox())!.y).toBeGreaterThanOrEqual(0)
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await terms.waitFor({ state: 'detached' })
  await profileButton(page, ada).click()
})
