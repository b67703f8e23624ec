/*
 * Checks getDataOrder with four values that sort differently as text and as numbers: as text "100"
 * comes before "9", as numbers after it.
 */
import { expect, test } from 'vitest'
import { getSearchDataEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { type DataOrder, getDataOrder } from './dataSet'

// Without orderByValue the other settings do nothing, so the first row expects the values as they
// were found.
test.each<[DataOrder, string]>([
  [{ order: 'desc', orderAsNumber: true }, '10 b 9 100'],
  [{ orderByValue: true, orderAsNumber: true }, '9 10 100 b'],
  [{ orderByValue: true }, '10 100 9 b'],
  [{ orderByValue: true, order: 'desc' }, 'b 9 100 10'],
])('items are offered in the order of the form: %j', (order, expected) => {
  const found = ['10', 'b', '9', '100'].map((value) => getSearchDataEntity({ name: `No. ${value}`, value }))
  const values = (getDataOrder(order)?.(found) ?? found).map(({ typeSpecificProps }) => typeSpecificProps.value)
  expect(values.join(' ')).toBe(expected)
})
