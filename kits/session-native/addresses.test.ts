/*
 * Checks how a query is put into an address, ahead of any fragment, and how an image's address is
 * turned into that of a resized one.
 */
import { expect, it } from 'vitest'
import { appendQueryParams } from './addresses'
import { croppedImage } from './useImageCrop'

it.each([
  ['/a', '/a?a=b%20c&d=e%3Af'],
  ['/a?x=1', '/a?x=1&a=b%20c&d=e%3Af'],
  ['/a#b?c', '/a?a=b%20c&d=e%3Af#b?c'],
])('adds a query to %s', (address, whole) => {
  expect(appendQueryParams(address, { a: 'b c', d: 'e:f' })).toBe(whole)
  expect(appendQueryParams(address, {})).toBe(address)
})

const cdnUrl = 'https://cdn.example'
// A size of 30 is expected as 60 by 60, and `crop: false` puts an "x" in place of the "c".
it.each([
  [{ src: `${cdnUrl}/a.b/p.jpg`, width: 1200, height: 260 }, `${cdnUrl}/a.b/p_1200c260.jpg`],
  [{ src: `${cdnUrl}/i.png`, size: 30 }, `${cdnUrl}/i_60c60.png`],
  [{ src: `${cdnUrl}/i.png`, crop: false }, `${cdnUrl}/i_76x76.png`],
  [{ src: 'https://elsewhere.example/i.png' }, 'https://elsewhere.example/i.png'],
  [{ src: `${cdnUrl}/i.png`, cdnUrl: '' }, `${cdnUrl}/i.png`],
  [{ src: undefined }, undefined],
])('resizes %o', (image, address) => {
  // The row is spread last, so it can replace the shared `cdnUrl`.
  expect(croppedImage({ cdnUrl, ...image })).toBe(address)
})
