import { setMainDomain } from 'kits/session-native/mainDomain'
import { expect, test } from 'vitest'
import { getReturnAddress } from './getReturnAddress'

const plugin = { typeSpecificProps: { url: 'https://page.example/start', mobileUrl: 'https://m.page.example' } }

test.each<[target: string | null, isAllowed: boolean]>([
  ['/rooms/5', true],
  [`${location.origin}/rooms/5?a=b`, true],
  ['https://tenant.example/report', true],
  ['https://page.example/other?a=b', true],
  ['https://m.page.example/', true],
  ['http://page.example/', false],
  ['https://elsewhere.example/', false],
  ['//elsewhere.example/', false],
  ['https://page.example@elsewhere.example/', false],
  [`blob:${location.origin}/5`, false],
  ['javascript:alert(1)', false],
  ['', false],
  [null, false],
])('a plugin may lead back to %s: %s', async (target, isAllowed) => {
  await setMainDomain('https://tenant.example')
  expect(getReturnAddress(target, plugin)).toBe(isAllowed ? new URL(target!, location.href).href : undefined)
  expect(getReturnAddress('https://page.example/other', undefined)).toBeUndefined()
})
