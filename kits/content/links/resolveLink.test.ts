/*
 * Checks which addresses `resolveLink` takes for pages of the tenant, given its domain, and how it
 * splits them into kind, id, path and query.
 */
import { expect, it } from 'vitest'
import { resolveLink } from './resolveLink'

/**
 * Both ids stay strings as written in the address; the room's is empty where the path names none.
 */
const folder = (roomId: string, folderId: string) => ({ roomId, folderId })

it.each([
  ['https://acme.example/rooms/12-general', 'rooms', '12', '/rooms/12-general', ''],
  ['https://acme.example/loops/12', 'loops', '12', '/loops/12', ''],
  ['/rooms/12-general/posts/345-agenda-2024?tab=views', 'posts', '345', undefined, '?tab=views'],
  ['/posts', 'posts', '', '/posts', ''],
  ['/rooms/12-general/posts/345?folder=7', 'folders', folder('12', '7'), '/rooms/12-general/posts/345', '?folder=7'],
  ['/?folder=7', 'folders', folder('', '7'), '/', '?folder=7'],
  ['/rooms/12?folder=', 'rooms', '12', '/rooms/12', '?folder='],
  ['https://acme.example', '', '', '/', ''],
  ['/search?q=#news', 'search', '', '/search', '?q=#news'],
  ['/rooms/12#below', 'rooms', '12', '/rooms/12', ''],
  ['/rooms/%E0%A4%A', 'rooms', '%E0%A4%A', '/rooms/%E0%A4%A', ''],
  ['https://acme.example//evil.example/x', 'evil.example', 'x', '/evil.example/x', ''],
])('%s is a page of the tenant', (url, kind, id, pathName, queryString) => {
  // A row without a path expects the address up to its "?". A post wins over the room before it,
  // and a filled `folder` wins over both. A fragment is kept after a query but dropped without
  // one.
  expect(resolveLink(url, 'acme.example')).toEqual({
    kind,
    id,
    pathName: pathName ?? url.split('?')[0],
    queryString,
  })
})

it.each([
  undefined,
  '',
  'https://elsewhere.example/rooms/12',
  'https://acme.example.evil.example/rooms/12',
  'webcal://acme.example/calendar',
  'mailto:ben@acme.example',
  'https://[rooms/12',
  'javascript://acme.example/%0aalert(1)',
])('%s is none', (url) => {
  // The host has to match in full, and even on the right host a scheme like `webcal:` isn't a
  // page.
  expect(resolveLink(url, 'acme.example')).toBeUndefined()
})

it('takes the port of a tenant as part of its name', () => {
  expect(resolveLink('https://acme.example:8443/rooms/12', 'acme.example:8443')?.kind).toBe('rooms')
})
