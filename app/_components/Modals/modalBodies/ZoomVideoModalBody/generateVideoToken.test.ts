/*
 * Compares a whole token, at a fixed time, with literal JSON and with Node's own HMAC; comparing
 * text rather than objects also pins the order of the members.
 */
import { createHmac } from 'node:crypto'
import { expect, test, vi } from 'vitest'
import { generateVideoToken } from './generateVideoToken'

test('the signature has the members that the service and other clients expect, in their order', async () => {
  // 1750000000.6 seconds round up to 1750000001, and 7200 more give the expiry, 1750007201.
  vi.spyOn(Date, 'now').mockReturnValue(1_750_000_000_600)
  const token = await generateVideoToken('key', 'sécret', 'chat-7', 'pass', '12')
  const [header, payload, signature] = token.split('.')
  const read = (part = '') => Buffer.from(part, 'base64url').toString()
  expect(read(header)).toBe(
    '{"alg":"HS256","typ":"JWT","Cross-Origin-Embedder-Policy":"require-corp","Cross-Origin-Opener-Policy":"same-origin"}',
  )
  expect(read(payload)).toBe(
    '{"app_key":"key","iat":1750000001,"exp":1750007201,"tpc":"chat-7","pwd":"pass","user_identity":"12","session_key":"","role_type":1}',
  )
  expect(signature).toBe(createHmac('sha256', 'sécret').update(`${header}.${payload}`).digest('base64url'))
})
