/*
 * Pins down how endpointOf treats ports, doubled slashes, a missing scheme or path, and null;
 * slashes inside a query must survive.
 */
import { expect, test } from 'vitest'
import { endpointOf } from './endpointOf'

test.each([
  ['https://apps.acme.example/telecom/portal', '/telecom/portal'],
  ['https://acme.com:8443//crew?next=https://b.com/c#top', '/crew?next=https://b.com/c#top'],
  ['apps.acme.example/crew', '/crew'],
  ['https://acme.com?deck=3', '/?deck=3'],
  ['https://acme.com', '/'],
  ['/crew', '/crew'],
  [null, ''],
])('the endpoint of %s is "%s"', (address, endpoint) => expect(endpointOf(address)).toBe(endpoint))
