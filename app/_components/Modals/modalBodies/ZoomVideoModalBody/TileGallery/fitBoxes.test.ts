/*
 * Checks fitBoxes against areas bound by width, by height and by both.
 */
import { expect, test } from 'vitest'
import { fitBoxes } from './fitBoxes'

// For 390 by 800 and three boxes, one column gives min(390, 800 / 3 * 16 / 9) = 390, while two
// columns give only 195.
test.each([
  ['one fills the area', 1280, 720, 1, 16 / 9, 1280, 720],
  ['four in two rows, bound by the width', 1000, 600, 4, 16 / 9, 500, 281.25],
  ['three leave a place free', 1280, 720, 3, 16 / 9, 640, 360],
  ['three on a phone stand above one another', 390, 800, 3, 16 / 9, 390, 219.375],
  ['bound by the height', 2000, 300, 2, 1, 300, 300],
])('%s', (_name, width, height, count, ratio, boxWidth, boxHeight) => {
  const box = fitBoxes({ width, height }, count, ratio)
  expect(box.width).toBeCloseTo(boxWidth)
  expect(box.height).toBeCloseTo(boxHeight)
})
