/*
 * Checks where a sign-in leads: its own parameters leave the address, others stay, and sign-in or
 * logout paths become the root.
 */
import { expect, it } from 'vitest'
import { wantedPath } from './wantedPath'

it.each([
  ['/posts/5?comment=7#end', '/posts/5?comment=7#end'],
  ['/posts/5?q=a+b&username=ada&session_key=s&shared_key=k#end', '/posts/5?q=a+b#end'],
  ['/?pw_token=t&username=ada&ignoreAlternateVersion=1', '/'],
  ['/logout?x=1', '/'],
  ['/Login/', '/'],
])('a visitor of %s wants to go to %s', (address, path) => {
  expect(wantedPath(new URL(address, location.href))).toBe(path)
})
