/*
 * Checks that a redirect answered by the tenant's server is followed within its own host but never
 * carries the session key to another one. The test signs in across a redirect on the same host,
 * then points four requests at a foreign origin, triggers them, and searches what that origin
 * received for the key.
 */
import { expect } from 'vitest'
import { profileButton, signIn, watchReloads } from '../page'
import { expectProblems, test } from '../test'

test('no redirect of the tenant takes the session keys to another host', async ({
  page,
  look,
  pluginPages,
  server: { tenant },
  problems,
}) => {
  const member = tenant.data.members[0]!
  // Within its own host the tenant may redirect as it likes.
  const settings = 'GET /app_settings.json'
  tenant.reply(settings, { redirect: '/moved/app_settings.json' })
  await page.goto('/')
  await signIn(page, look, member)
  await page.reload()
  await profileButton(page, member).waitFor()
  const hasReloaded = await watchReloads(page)
  const key = await page.evaluate(() => localStorage.getItem('session_key'))
  // A missing key would leave the search at the end with nothing to look for.
  expect(key).toBeTruthy()

  const link = tenant.data.plugins.find(({ typeSpecificProps }) => typeSpecificProps.routeAlias === '/apps/wide-sso')!
  const names = ['GetPlugins', `PUT /pluginlink/${link.id}/track.json`, 'GET /plugin-sign-on/training', settings]
  for (const name of names) tenant.reply(name, { redirect: `${pluginPages.origin}/plugin-pages/stranger` })
  // From here the log holds only requests made under the new redirects, which the poll over the
  // names relies on.
  tenant.requests.length = 0

  tenant.events.publish('pluginUpdated', link)
  await page.evaluate(() => window.VEXLO!.appRouter!.navigate!('/apps/wide-sso', { trigger: true }))
  await page.getByText("You don't have access to this link").waitFor()
  tenant.changeSettings({})
  await expect.poll(() => names.filter((name) => !tenant.received(name).length)).toEqual([])
  // The search for the key proves something only once requests have reached the foreign host.
  await expect.poll(() => pluginPages.requests.length).toBeGreaterThan(1)
  await page.waitForLoadState('networkidle')

  expect(JSON.stringify(pluginPages.requests)).not.toContain(key)
  await profileButton(page, member).waitFor()
  expect(await hasReloaded()).toBe(false)
  await expectProblems(problems, /appRouter/, /The server redirects/)
})
