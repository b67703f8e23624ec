/*
 * Puts return addresses into cookies, with or without a session, and compares what
 * `takeReturnAddress` gives for them with the address expected.
 */
import { setCookie } from 'kits/session-native/keyStore'
import { expect, test } from 'vitest'
import { takeReturnAddress } from './takeReturnAddress'

const withKeys = 'tmp-oauth2-redirect'
const withoutKeys = 'tmp-oauth2-redirect-wo-keys'
const home = 'https://crew.example'

// The keys join an address only if its whole origin is that of the main domain: a host that merely
// begins with it, or http in place of https, is followed without them. They go behind an existing
// query and before the hash, as `?b=c#d` shows.
test.each<[stored: Record<string, string>, followed: string, isSignedIn?: boolean]>([
  [{ [withKeys]: `${home}/a` }, `${home}/a?shared_key=k&session_key=s`],
  [{ [withKeys]: `${home}/a?b=c#d` }, `${home}/a?b=c&shared_key=k&session_key=s#d`],
  [{ [withKeys]: 'https://elsewhere.example/a?b=c' }, 'https://elsewhere.example/a?b=c'],
  [{ [withKeys]: `${home}.elsewhere.example/` }, `${home}.elsewhere.example/`],
  [{ [withKeys]: 'http://crew.example/' }, 'http://crew.example/'],
  [{ [withKeys]: `${home}/a` }, '', false],
  [{ [withoutKeys]: `${home}/b` }, `${home}/b`, false],
  [{ [withKeys]: `${home}/a`, [withoutKeys]: `${home}/b` }, `${home}/b`],
  [{ [withKeys]: 'javascript:alert(1)' }, ''],
  [{}, ''],
])('%j leads to "%s"', (stored, followed, isSignedIn = true) => {
  localStorage.setItem('main_domain', home)
  if (isSignedIn)
    for (const [key, value] of Object.entries({ shared_key: 'k', session_key: 's' })) setCookie(key, value)
  for (const [key, address] of Object.entries(stored)) setCookie(key, address)
  expect(takeReturnAddress()).toBe(followed)
  expect(takeReturnAddress()).toBe('') // each counts once
})
