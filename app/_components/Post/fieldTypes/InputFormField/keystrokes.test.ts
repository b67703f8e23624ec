import { expect, test } from 'vitest'
import { isTaken } from './keystrokes'

const amount = '/(\\d*[.]?\\d{0,2}|^$)/'
const digits = '/[0-9]*/'

/** What stands in the field after each key. */
function type(text: string, validationRegex: string, start = '') {
  return [...text].reduce((shown, key) => (isTaken(shown + key, shown, validationRegex) ? shown + key : shown), start)
}

test.each([
  [amount, '12.567', '12.56'],
  [amount, '0.50', '0.50'],
  [amount, '-5', '5'],
  [amount, '1,2a', '12'],
  [digits, '1.2 3-', '123'],
  ['`(.*)`s', 'Pier 7!', 'Pier 7!'],
  ['/^[A-Z]+$/', 'own pattern', 'own pattern'],
  ['constructor', 'Pier 7!', 'Pier 7!'],
])('with %s the keys %s give %s', (validationRegex, keys, expected) =>
  expect(type(keys, validationRegex)).toBe(expected),
)

test('what was stored before the pattern can be changed, and everything can be cleared', () => {
  expect(type('0', digits, '+49 17')).toBe('+49 170')
  expect(isTaken('-12', '12', amount)).toBe(true)
  expect(isTaken('', '12', amount)).toBe(true)
})
