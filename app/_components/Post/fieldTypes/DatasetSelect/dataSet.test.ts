import { expect, test } from 'vitest'
import { getSearchDataEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { type DataOrder, orderDataItems, readDataItems, writeDataItems } from './dataSet'

test.each<[DataOrder, string]>([
  [{ order: 'desc', orderAsNumber: true }, '10,n/a,9,100'],
  [{ orderByValue: true, orderAsNumber: true }, '9,10,100,n/a'],
  [{ orderByValue: true }, '10,100,9,n/a'],
  [{ orderByValue: true, order: 'desc' }, 'n/a,9,100,10'],
])('items are offered in the order of the form: %j', (order, expected) => {
  const found = ['10', 'n/a', '9', '100'].map((value) => getSearchDataEntity({ name: `No. ${value}`, value }))
  expect(writeDataItems(orderDataItems(found, order))).toBe(expected)
})

test('the names of written values come from what was saved', () => {
  const saved = [
    { name: 'Deck 4', value: 4 },
    { name: 'Deck 5', value: 5 },
  ]
  const labels = (...values: Parameters<typeof readDataItems>) => readDataItems(...values).map(({ label }) => label)
  expect(labels(saved)).toEqual(['Deck 4', 'Deck 5'])
  expect(labels('5,6', saved)).toEqual(['Deck 5', '6'])
  expect([labels(''), labels(null, saved)]).toEqual([[], []])
  expect(writeDataItems(readDataItems(saved))).toBe('4,5')
})
