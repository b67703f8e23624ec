/*
 * Checks how rules are merged when two people change a group at the same time. Short strings are
 * read into rules by the function that also prepares stored rules for editing, then merged and
 * written back as strings to compare.
 */
import { expect, test } from 'vitest'
import type { GroupRule } from '~/_components/Modals/modalBodies/GroupCreateEditModals/types'
import { cleanUserAttributesOnEdit } from './getSearchAttributeEntity'
import { mergeRules } from './mergeRules'

/** `job=Cook,Pilot event=1` as the rules of a group. */
const read = (rules: string) =>
  cleanUserAttributesOnEdit({
    userAttributes: rules.split(' ').map((rule) => {
      const [name, value] = rule.split('=')
      // The commas stay within a single element, so `job=Cook,Pilot` is read as one rule with the
      // value `Cook,Pilot`.
      return { name, value: [value] }
    }),
  })!
const write = (rules: GroupRule[]) => rules.map(({ name, value }) => `${name}=${value}`).join(' ')

// Each row has a title, what is written here, what both started from, what is stored by now and
// what should come out. In the second row Mate was removed and Pilot added here while Smith was
// added there: `Cook,Mate,Smith` loses Mate and gains Pilot at its end.
test.each([
  [
    'different rules',
    'job=Cook,Pilot port=Kiel',
    'job=Cook port=Kiel',
    'job=Cook port=Oslo',
    'job=Cook,Pilot port=Oslo',
  ],
  ['the values of one rule', 'job=Pilot,Cook', 'job=Cook,Mate', 'job=Cook,Mate,Smith', 'job=Cook,Smith,Pilot'],
  ['all values of a rule between them', 'job=Cook', 'job=Cook,Mate', 'job=Mate', 'job=Cook'],
  ['all rules between them', 'job=Cook', 'job=Cook port=Kiel', 'port=Kiel', 'job=Cook'],
  ['a field that had no rule', 'job=Cook port=Kiel', 'job=Cook', 'job=Cook port=Oslo', 'job=Cook port=Oslo,Kiel'],
  ['new rules', 'job=Cook event=1', 'job=Cook', 'job=Cook event=2', 'job=Cook event=1 event=2'],
  ['a removed and a changed rule', 'port=Kiel', 'job=Cook port=Kiel', 'job=Cook port=Oslo', 'port=Oslo'],
  ['another event', 'event=3 port=Kiel', 'event=1 port=Kiel', 'event=1 port=Oslo', 'event=3 port=Oslo'],
  ['rules about the same field', 'job=a job=b port=x', 'job=a job=b', 'job=a job=c', 'job=a job=c port=x'],
])('two people change %s at the same time', (_, written, before, now, expected) => {
  const merged = mergeRules(read(written), read(before), read(now))
  // Sorting makes the order of the rules irrelevant; the order of the values within a rule still
  // counts.
  expect(write(merged).split(' ').sort()).toEqual(expected.split(' ').sort())
  // Rules from both sides end up in one list, and even two about the same field must not share an
  // id.
  expect(new Set(merged.map(({ id }) => id)).size).toBe(merged.length)
})

test('a new rule whose answer got lost is no other one than the server’s', () => {
  // The rule was stored, but the writer still holds it under the id `new`. The result has to equal
  // the stored rules, so the two must be matched by what they say and not by id.
  const written = [...read('job=Cook'), { id: 'new', name: 'port', value: 'Kiel' }]
  const now = read('job=Cook port=Kiel')
  expect(mergeRules(written, read('job=Cook'), now)).toEqual(now)
})
