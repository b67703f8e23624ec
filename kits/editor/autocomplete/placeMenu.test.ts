/*
 * Checks placeMenu with plain rectangles, in a wide window and in the small area above a keyboard.
 * Each case names just the values that matter to it, and toMatchObject ignores the rest.
 */
import { expect, test } from 'vitest'
import { placeMenu } from './placeMenu'

const line = (left: number, top: number) => ({ left, top, right: left + 50, bottom: top + 20 })
const desk = { left: 0, top: 0, right: 1280, bottom: 800 }
/** With the keyboard open, in a page that was moved up for it. */
const phone = { left: 0, top: 100, right: 390, bottom: 450 }

// Over the keyboard: 450 - 420 - 16 leaves 14 below, 400 - 100 - 16 leaves 284 above, so it opens
// above.
test.each([
  ['below its line', line(300, 100), desk, { left: 300, top: 128, maxHeight: 320 }],
  ['above a line near the bottom', line(300, 700), desk, { left: 300, top: 692, transform: 'translateY(-100%)' }],
  ['within the window', line(1250, 100), desk, { left: 952 }],
  ['over a keyboard', line(200, 400), phone, { left: 62, top: 392, maxHeight: 284, transform: 'translateY(-100%)' }],
  ['between line and keyboard', line(200, 150), phone, { top: 178, maxHeight: 264 }],
])('a menu opens %s', (_, at, seen, place) => {
  expect(placeMenu(at, seen)).toMatchObject(place)
})
