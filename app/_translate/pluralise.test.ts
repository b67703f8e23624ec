/*
 * Checks the forms for 0, 1 and 2, where only 1 takes the singular, and that a German text stays
 * as it is.
 */
import { expect, test } from 'vitest'
import { pluralise } from './pluralise'

test('things are counted by English rules where English is spoken', () => {
  const count = (text: string) => [0, 1, 2].map((number) => pluralise(text, number, 'en-GB'))
  expect(count('Folder')).toEqual(['folders', 'folder', 'folders'])
  expect(count('Characters')).toEqual(['characters', 'character', 'characters'])
  expect(pluralise('Ordner', 2, 'de-DE')).toBe('Ordner')
})
