import { sortBy } from 'es-toolkit/array'
import { createPlugin } from 'tenant/src/data/plugins'
import { expect } from 'vitest'
import { drawMember, openAs } from '../member'
import { endSession, signIn, signOut, watchReloads } from '../page'
import { expectProblems, test } from '../test'

/** Each script comes when it comes; the calls of one stay in their order. */
const byScript = (calls: unknown[][]) =>
  sortBy(calls, [([name, kind]) => (name === 'loaded' ? `${name} ${kind}` : name)])

test("outside scripts come with their plugins, once each, and go with the member's session", async ({
  page,
  look,
  random,
  problems,
  server: { tenant, url },
}) => {
  const { data, outsideScripts } = tenant
  const [ben, cleo] = [drawMember(tenant, random, { id: 2 }), drawMember(tenant, random, { id: 3 })]
  ben.emails.push({ ...ben.emails[0]!, id: 9001, address: 'second@nordlicht.example', primary: false })
  const asked: string[] = []
  page.on('request', (request) => {
    const { origin, pathname } = new URL(request.url())
    if (origin !== url || pathname.startsWith('/outside-scripts/')) asked.push(pathname)
  })
  await openAs(page, tenant, ben)
  await page.waitForLoadState('networkidle')
  expect(asked).toEqual([])
  expect(await page.evaluate('["Intercom", "fbq", "dataLayer", "Upscope"].filter((name) => name in window)')).toEqual(
    [],
  )

  const draw = () => `id-${Math.floor(random() * 1e6)}`
  const [app, pixel, tag, site, screen, client, own] = Array.from({ length: 7 }, draw)
  const address = `/outside-scripts/own/${own}.js`
  const kinds = [
    { type: 'intercomChat', intercomAppId: app },
    { type: 'facebookPixel', pixelId: pixel },
    { type: 'googlePixel', pixelId: tag },
    { type: 'adTaxi', siteId: site },
    { type: 'upscope', upscopeId: screen },
    { type: 'skyslope', clientId: client },
    { type: 'genericUrl', url: address, tagId: own },
    { type: 'genericUrl', url: address, tagId: own },
    ...[{ type: 'genericUrl', url: '' }, { type: 'wip' }, { type: 'constructor' }, {}],
  ]
  const callsFor = ({ email, displayName, alias }: typeof ben) => [
    ...['intercom', 'facebook', 'google', 'ad-taxi', 'upscope', 'skyslope'].map((kind) => ['loaded', kind, '']),
    ['loaded', 'own', own],
    ['Intercom', 'boot', { app_id: app, email, user_hash: expect.any(String) }],
    ['fbq', 'init', pixel],
    ['fbq', 'track', 'PageView'],
    ['dataLayer', 'js', expect.any(String)],
    ['dataLayer', 'config', tag],
    ['Upscope', 'init'],
    ['Upscope', 'updateConnection', { uniqueId: email, identities: [displayName, email, alias] }],
    ['skyslope-widget', client],
  ]
  /** What the scripts of the last page have been told, once it is all. */
  const expectCalls = async (member: typeof ben) => {
    await page.getByText(`Chat with ${member.email}`).waitFor()
    await expect.poll(() => byScript(outsideScripts.calls.at(-1) ?? [])).toEqual(byScript(callsFor(member)))
  }
  const expectEnd = async (isNewPage: () => Promise<boolean>) => {
    await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
    expect(await isNewPage()).toBe(true)
    expect(await page.getByText('Chat with').count()).toBe(0)
    await expect.poll(() => outsideScripts.calls.at(-1)!.at(-1)).toEqual(['Intercom', 'shutdown'])
  }

  data.plugins.push(...kinds.map((kind, index) => createPlugin(200 + index, 'InjectableScript', kind)))
  await page.reload()
  await expectCalls(ben)
  let isNewPage = await watchReloads(page)
  await signOut(page)
  await expectEnd(isNewPage)

  await signIn(page, look, cleo)
  await expectCalls(cleo)
  isNewPage = await watchReloads(page)
  await endSession(tenant, look, cleo, page)
  await expectEnd(isNewPage)
  await expectProblems(problems, /Not signed in/)
})
