import { afterAll, beforeAll, expect, test } from 'vitest'
import { listen } from './listen'
import type { Tenant } from './tenant'

const [ada, ben, chiara, dmitri, support] = [1, 2, 3, 4, 152]
const everybody = [ben, dmitri, chiara, ada, support]

let server: Awaited<ReturnType<typeof listen>>
let apps: Tenant['data']['miniApps']
beforeAll(async () => {
  server = await listen('dist')
  apps = structuredClone(server.tenant.data.miniApps)
})
afterAll(() => server.stop())

/** Whether the tenant does what is asked. */
async function isGranted(query: string, userId: number) {
  const { errors } = (await server.tenant.execute({ query }, userId)) as { errors?: unknown }
  return !errors
}

test('administrators of the organisation alone connect hosting accounts, and get to know whether keys are right', async () => {
  const { miniAppAccounts } = server.tenant.data
  const keys = 'access: "AKIAHARBOUR", secret: "high tide"'
  const rights = 'manageAccount: { type: "user", value: "all" }, manageApps: { type: "user", value: "all" }'
  const connect = `createAWSMiniAppAccount(input: { ${keys}, name: "Kiel", domain: "apps.nordlicht.example", ${rights} })`
  const before = miniAppAccounts.length
  for (const userId of everybody) {
    const isAllowed = [chiara, ada, support].includes(userId)
    expect(await isGranted(`mutation { verifyAWSAccount(input: { ${keys} }) { verified } }`, userId)).toBe(isAllowed)
    expect(await isGranted(`mutation { ${connect} }`, userId)).toBe(isAllowed)
  }
  expect(miniAppAccounts).toHaveLength(before + 3)
})

const chosen = 'accountId: 1, miniAppId: 101'
const operations = [
  '{ getMiniApps(input: { accountId: 1 }) { apps { id } } }',
  `{ getMiniAppById(input: { ${chosen} }) { id } }`,
  `mutation { startMiniAppTask(input: { ${chosen}, taskCount: 1 }) { id } }`,
  `mutation { stopMiniAppTask(input: { ${chosen} }) { id } }`,
  `mutation { setMiniAppEndpoint(input: { ${chosen}, endpoint: "/tides" }) { id } }`,
  `mutation { setMiniAppGroupPermissions(input: { ${chosen}, groupIds: [] }) { id } }`,
  `mutation { deleteMiniApp(input: { ${chosen} }) }`,
]
const uploads = { '/apps/1/platform': { app_name: 'Tides' }, '/miniapp_information/1/platform/102': { title: 'Tides' } }

test.each<[string, number[]]>([
  ['all', everybody],
  ['team', [dmitri, chiara, ada, support]],
  ['app', [chiara, ada, support]],
  ['super', [ada]],
])('apps that are managed by the level "%s" are open to %j alone', async (value, allowed) => {
  const { tenant, url } = server
  tenant.data.miniAppAccounts[0]!.manageApps = { type: 'user', value }
  const accepted: [string, number][] = []
  for (const userId of everybody) {
    tenant.data.miniApps = structuredClone(apps)
    for (const query of operations) if (await isGranted(query, userId)) accepted.push([query, userId])
    const { session_key, shared_key } = tenant.sessions.open(userId)
    const headers = { 'x-vexlo-session-key': session_key, 'x-vexlo-shared-key': shared_key }
    for (const [path, form] of Object.entries(uploads)) {
      const request = { method: 'POST', headers: { ...headers, 'content-type': 'application/json' } }
      if ((await fetch(url + path, { ...request, body: JSON.stringify(form) })).ok) accepted.push([path, userId])
    }
    if (!allowed.includes(userId)) expect(tenant.data.miniApps).toEqual(apps)
  }
  const requests = [...operations, ...Object.keys(uploads)]
  expect(accepted).toEqual(allowed.flatMap((userId) => requests.map((request) => [request, userId])))
})
