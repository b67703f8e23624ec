import { expect, test } from 'vitest'
import { placeAmongUnseen } from './placeAmongUnseen'

test.each([
  ['two that change places', 'a x b', 'b a', 'b x a'],
  ['one more at the end', 'x a y', 'a b', 'x a y b'],
  ['one that is taken out before it', 'a x b', 'b', 'x b'],
  ['all that are taken out', 'a x b y', '', 'x y'],
  ['one that stood there twice', 'a x a b', 'b a', 'b x a'],
])('what only others see stays in its place beside %s', (_, before, arranged, expected) => {
  const read = (text: string) => text.split(' ').filter(Boolean)
  const place = { idOf: (id: string) => id, isSeen: (id: string) => 'abc'.includes(id) }
  expect(placeAmongUnseen(read(arranged), read(before), place).join(' ')).toBe(expected)
})
