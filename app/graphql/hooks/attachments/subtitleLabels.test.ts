/*
 * Pins down how labels are read from track names and cleaned.
 */
import { expect, test } from 'vitest'
import { cleanLabel, readLabel } from './subtitleLabels'

// Any one character may stand before "vtt", hence "enUS_vtt". A label can't contain a hyphen, so
// "pt-BR" gives "BR".
test.each([
  ['lecture-en.vtt', 'en'],
  ['https://films.example/clip-12-de.vtt?token=1-x', 'de'],
  ['clip-!en_US.vtt', '!en_US'],
  ['lecture-enUS_vtt', 'enUS'],
  ['lecture-pt-BR.vtt', 'BR'],
  ['lecture.vtt', undefined],
  ['lecture-en.srt', undefined],
])('the track %s has the label %s', (track, label) => {
  expect(readLabel(track)).toBe(label)
})

test('a label keeps letters and digits only', () => {
  expect(['en-US', ' Français_2!', '--'].map(cleanLabel)).toEqual(['enUS', 'Franais2', ''])
})
