/*
 * Checks the sizes read from a JPEG: as stored, with orientation notes in both byte orders, and
 * cut off after six bytes, which must give an empty object. The film's path is relative to the
 * working directory.
 */
import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { dimensionsOf } from './dimensionsOf'

const film = readFileSync('tenant/films/voyage-1.jpg')
/** The same with what a phone notes about it, in the order of bytes that it has. */
const fromPhone = (orientation: string) => {
  const facts = Buffer.from(`457869660000${orientation}`, 'hex')
  // The length counts its own two bytes: 32 bytes of facts give 34.
  return Buffer.concat([film.subarray(0, 2), Buffer.from([0xff, 0xe1, 0, facts.length + 2]), facts, film.subarray(2)])
}

test.each([
  ['lying', film, { width: 640, height: 360 }],
  ['upright', fromPhone('49492a0008000000010012010300010000000600000000000000'), { width: 360, height: 640 }],
  [
    'upright, other order',
    fromPhone('4d4d002a00000008000101120003000000010008000000000000'),
    { width: 360, height: 640 },
  ],
  ['upside down', fromPhone('49492a0008000000010012010300010000000300000000000000'), { width: 640, height: 360 }],
  ['broken off', film.subarray(0, 6), {}],
])('a photo that was taken %s has the shape in which it shows', (_, photo, shape) => {
  expect(dimensionsOf(photo)).toEqual(shape)
})
