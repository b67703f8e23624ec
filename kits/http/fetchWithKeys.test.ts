import { expect, test, vi } from 'vitest'
import { fetchWithKeys } from './fetchWithKeys'

const home = 'https://acme.example'
const stranger = 'https://other.example'

test.each([
  ['within the host', 'GET', '/a', `${home}/b`, ['/a with keys', '/b', '/b with keys'], true],
  ['to another host', 'GET', '/a', `${stranger}/b`, ['/a with keys', `${stranger}/b`], false],
  [
    'from members only',
    'GET',
    '/members',
    `${home}/b`,
    ['/members with keys', '/members', '/members with keys'],
    false,
  ],
  [
    'to another host, with a key in the query',
    'GET',
    '/a?shared_key=1',
    `${stranger}/b`,
    ['/a?shared_key=1 with keys'],
    false,
  ],
  ['of what is sent', 'POST', '/a', `${home}/b`, ['/a with keys'], false],
])('a redirect %s', async (_, method, path, target, answering, isAnswered) => {
  const seen: string[] = []
  // As a browser does it, which tells scripts nothing of a redirect that they don't follow.
  vi.stubGlobal('fetch', async (address: string, { headers, redirect }: RequestInit) => {
    const hasKeys = new Headers(headers).has('x-vexlo-session-key')
    const isMoved = address === home + path && (hasKeys || path !== '/members')
    const url = isMoved && redirect !== 'manual' ? target : address
    seen.push(url.replace(home, '') + (hasKeys ? ' with keys' : ''))
    return isMoved && redirect === 'manual' ? { type: 'opaqueredirect', status: 0, url } : { status: 200, url }
  })
  const request = { method, headers: { 'X-Vexlo-Session-Key': 'secret' } }
  const answer = fetchWithKeys(home + path, request, (address) => address.startsWith(`${home}/`))
  if (isAnswered) expect(await answer).toMatchObject({ status: 200, url: target })
  else await expect(answer).rejects.toThrow('redirects')
  expect(seen).toEqual(answering)
})
