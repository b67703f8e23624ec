import { listen } from 'tenant/src/listen'
import { expect } from 'vitest'
import { profileButton, signIn } from '../page'
import { expectProblems, test } from '../test'

test('a server that fails at the start is asked until it answers again, and leaves the session alone', async ({
  page,
  look,
  problems,
  server: { tenant },
}) => {
  const member = tenant.data.members[0]!
  await page.goto('/')
  await signIn(page, look, member)
  const keys = () => page.evaluate(() => ['session_key', 'shared_key'].map((key) => localStorage.getItem(key)))
  const before = await keys()
  expect(before).not.toContain(null)

  const failures = [
    ['GET /app_settings.json', { type: 'text/html', body: '<!doctype html><title>Back soon</title>' }],
    ['GetMySettings', { status: 500 }],
  ] as const
  for (const [request, failure] of failures) {
    const repair = tenant.reply(request, failure)
    await page.reload()
    await page.getByText(/^Loading of (app|user) settings has failed\./).waitFor()
    expect(await keys()).toEqual(before)
    repair()
    await profileButton(page, member).waitFor() // by itself
    tenant.reply(request, { status: 500, times: 1 })
    await page.reload()
    await profileButton(page, member).waitFor()
  }

  // without the plugins nobody would be asked to accept the terms
  const terms = { id: 99, type: 'TermsAndConditions', label: 'Terms', active: true, deleted: false }
  tenant.data.plugins = [{ ...terms, typeSpecificProps: { html: 'Bring a raincoat.' } }]
  member.clientSettings.termsAndConditionsAccepted = false
  tenant.reply('GetPlugins', { status: 500, delay: 1000, times: 1 }) // when all who need them wait for the answer
  await page.reload()
  await page.getByText('Bring a raincoat.').waitFor()
  member.clientSettings.termsAndConditionsAccepted = true
  await expectProblems(problems, /Loading of app settings has failed/, /status( of|\scode)? 500/)
})

test('a stored main domain that no server knows can be reset to a working sign-in', async ({
  page,
  look,
  problems,
  server: { tenant },
}) => {
  const stranger = await listen('dist-test')
  stranger.tenant.reply('GET /app_settings.json', { status: 404 })
  await page.goto('/login')
  await page.evaluate((address) => localStorage.setItem('main_domain', address), stranger.url)
  await page.evaluate(() => sessionStorage.clear())
  await page.reload()

  await page.getByRole('button', { name: 'Reset Cache' }).click()
  await signIn(page, look, tenant.data.members[0]!)
  await expectProblems(problems, /INVALID MAIN DOMAIN|status of 404/)
  await stranger.stop()
})
