import { expect } from 'vitest'
import { signIn, watchReloads } from './page'
import { test } from './test'

test('a running client follows the tenant to AppSync', async ({ page, look, server: { tenant } }) => {
  await page.goto('/')
  await signIn(page, look, tenant.data.members[0]!)
  await page.goto('/workbench')
  const languages = page.getByRole('region', { name: 'Languages' })
  const german = languages.getByText(/Deutsch \(de-DE\), \d+ phrases/)
  const phrases = await german.textContent()
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  const [oldSocket] = tenant.sockets
  const hasReloaded = await watchReloads(page)
  const reads = tenant.received('GetAvailableLanguages').length

  const relink = page.waitForEvent('console', (message) => message.text().startsWith('new wsURI'))
  await page.getByRole('button', { name: 'Turn on AppSync' }).click()
  await relink
  const relinked = Date.now()
  const toast = page.getByText('Your application is out of sync.')
  await toast.waitFor()
  expect(Date.now() - relinked).toBeGreaterThan(1900)
  const { y, height } = (await toast.boundingBox())!
  expect(y + height).toBeGreaterThan(page.viewportSize()!.height - 100)
  expect(tenant.sockets.has(oldSocket!)).toBe(false)
  expect(await german.textContent()).toBe(phrases)
  expect(tenant.received('GetAvailableLanguages')).toHaveLength(reads)

  const { appSyncUri, appSyncApiKey } = tenant.data.appSettings.graphql_settings!
  const byAppSync = { url: appSyncUri, headers: { 'x-api-key': appSyncApiKey } }
  await languages.getByRole('button', { name: 'Change phrase' }).click()
  await expect.poll(() => tenant.received('GetAvailableLanguages')[reads]).toMatchObject(byAppSync)
  await languages.getByText('Done').waitFor()
  expect(await german.textContent()).toBe(phrases)

  const rules = page.getByRole('region', { name: 'Show/hide rules' })
  await rules.getByLabel('Style').fill('opacity: 0.5')
  await rules.getByRole('button', { name: 'Save rule' }).click()
  await rules.getByText('"customCSS": "opacity: 0.5"').waitFor()
  const [request] = tenant.received('SetShowHideSetting')
  expect(request).toMatchObject({
    ...byAppSync,
    body: { variables: { input: { value: expect.stringContaining('opacity') } } },
  })
  expect(await hasReloaded()).toBe(false)

  await page.getByText('refresh', { exact: true }).click()
  await expect.poll(() => tenant.appSyncSockets.size).toBe(1)
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  tenant.changeSettings({ app_name: 'Heard by AppSync' })
  await expect.poll(() => page.title()).toBe('Heard by AppSync')
})
