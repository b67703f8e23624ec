/*
 * Checks how stored minutes become rows and go back, when a row counts as a duplicate, and what
 * becomes of typed hours. Rows are compared as short texts, duplicates by their indexes.
 */
import { expect, test } from 'vitest'
import { choose, getNewModel, getNewState, leaveHours, type ReminderRow, removeRow, typeHours } from './reminderRows'

const inWords = (rows: ReminderRow[]) =>
  rows.map(({ type, value, error }) => `${type} ${value}${error ? `: ${error.message}` : ''}`)

test('stored minutes are a choice, hours, or kept as they are', () => {
  // 120 would divide into hours as well, but the choices are looked up first; 180 is none of them
  // and becomes 3 hours.
  const stored = [-1, 15, 120, 180, 90]
  const rows = getNewState(stored)
  expect(inWords(rows)).toEqual([
    'preDefined -1',
    'preDefined 15',
    'preDefined 120',
    'custom 3',
    'empty 90: "90" is an invalid reminder',
  ])
  expect(getNewModel(choose(rows, 0, 30))).toEqual([30, 15, 120, 180, 90])
  // A custom row begins with the empty text, which counts as 0 minutes.
  expect(getNewModel(choose(rows, 4, 'custom'))).toEqual([-1, 15, 120, 180, 0])
  expect(inWords(getNewState())).toEqual(['empty -1'])
})

const hours = (value: number): ReminderRow => ({ type: 'custom', value })
const duplicates = (rows: ReminderRow[]) => rows.flatMap(({ error }, at) => (error ? at : []))

test.each([
  ['picked twice', choose(getNewState([60, -1]), 1, 60), [1]],
  ['picked beside the same number of hours', choose([hours(1), hours(5)], 1, 60), [1]],
  ['typed twice', typeHours([hours(1), hours(5)], 1, '1'), [1]],
  ['typed beside the same choice', typeHours([...getNewState([60]), hours(5)], 1, '1'), []],
  ['without a choice', choose(getNewState([-1, 5]), 1, -1), []],
])('a reminder %s', (_, rows, expected) => {
  expect(duplicates(rows)).toEqual(expected)
  // Once the first row is gone the other has no twin, so its error must go too.
  expect(duplicates(removeRow(rows, 0))).toEqual([])
})

// 24 hours are 1440 minutes, which is a choice; 180 minutes are none, so that row stays custom.
test.each([
  ['24', 'preDefined 1440'],
  ['', 'preDefined 0'],
  ['3', 'custom 3'],
])('"%s" hours are left as "%s"', (text, expected) =>
  expect(inWords(leaveHours(typeHours([hours(5)], 0, text), 0))).toEqual([expected]),
)
