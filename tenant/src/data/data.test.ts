/*
 * Makes the data of two tenants and looks for objects that both hold, since a change to one of
 * those would show in both.
 */
import { expect, test } from 'vitest'
import { createData } from './data'

/** All records of some data, by their place in it. */
function recordsOf(value: unknown, place = 'data', found = new Map<unknown, string>()) {
  if (!value || typeof value !== 'object' || found.has(value)) return found
  found.set(value, place)
  // Maps are recorded themselves, but their entries are not walked.
  for (const [key, part] of Object.entries(value)) recordsOf(part, `${place}.${key}`, found)
  return found
}

test('what one tenant changes is no other’s', () => {
  const [one, other] = [createData('http://one.example'), createData('http://other.example')].map((data) =>
    recordsOf(data),
  )
  expect([...one!].flatMap(([record, place]) => (other!.has(record) ? place : []))).toEqual([])
})
