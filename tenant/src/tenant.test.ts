import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { schema } from './schema'
import { createTenant } from './tenant'

const tenant = createTenant()
let server: Server
let url: string

beforeAll(async () => {
  server = createServer(async (req, res) => {
    if (!(await tenant.handle(req, res))) res.end('client')
  })
  await new Promise<void>((done) => server.listen(0, 'localhost', done))
  url = `http://localhost:${(server.address() as AddressInfo).port}`
})
afterAll(() => server.close())

const post = (path: string, body: string, headers = {}) =>
  fetch(url + path, { method: 'POST', body, headers: { 'content-type': 'application/json', ...headers } })

test('answers odd requests and goes on', async () => {
  const answers = [
    await post('/login.json', '{"username":'),
    await post('/login.json', 'null'),
    await post('/graphql', '[]'),
    await post('/v2/attachments.json', 'no form', { 'content-type': 'multipart/form-data' }),
    await post('/nowhere', '{}'),
    await fetch(`${url}/cdn/%E0%A4%A.png`),
    await fetch(`${url}//`),
  ]
  expect(answers.map(({ status }) => status)).toEqual([400, 400, 200, 400, 404, 404, 200])
  expect(answers[0]?.headers.get('access-control-allow-origin')).toBe('*')
})

test('takes a session for valid only with both of its keys', async () => {
  const signIn = await post('/login.json', JSON.stringify({ username: 'eva', password: 'eva' }))
  const { session_key, shared_key } = (await signIn.json()).auth_info
  expect(shared_key).toMatch(/:localhost$/)
  const settings = async (shared: string) => {
    const headers = { 'x-vexlo-session-key': session_key, 'x-vexlo-shared-key': shared }
    const { user_settings, user_combined_code, language_map } = await (
      await fetch(`${url}/app_settings.json`, { headers })
    ).json()
    return [user_settings?.id, user_combined_code, language_map.log_in]
  }
  expect(await settings(shared_key)).toEqual([5, 'de-DE', 'Anmelden'])
  expect(await settings('another')).toEqual([undefined, 'default', 'Log In'])
})

test('answers every operation of the contract', () => {
  const types = [schema.getQueryType(), schema.getMutationType(), schema.getSubscriptionType()]
  const fields = types.flatMap((type) => Object.keys(type!.getFields()))
  expect(fields.filter((field) => !(field in tenant.rootValue))).toEqual([])
})
