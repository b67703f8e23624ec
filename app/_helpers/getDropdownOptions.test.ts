import { expect, test } from 'vitest'
import { getDropdownOptions } from './getDropdownOptions'

test.each<[Parameters<typeof getDropdownOptions>[0], [label: string, value: string][]]>([
  [
    { values: 'Open, Done' },
    [
      ['Open', 'Open'],
      ['Done', ' Done'],
    ],
  ],
  [{ values: ['Open, or not'] }, [['Open, or not', 'Open, or not']]],
  [{ values: 'Beer &amp; Wine' }, [['Beer & Wine', 'Beer &amp; Wine']]],
  [{ values: ['Beer &amp; Wine'] }, [['Beer & Wine', 'Beer &amp; Wine']]],
  [
    { values: 'Open', fieldOptions: { blankOption: 1 } },
    [
      ['', ''],
      ['Open', 'Open'],
    ],
  ],
  [{ values: 2024 }, [['2024', '2024']]],
  [
    { values: ['Open', { label: 'Done' }] },
    [
      ['Open', 'Open'],
      ['Done', 'Done'],
    ],
  ],
  [{ values: null, fieldOptions: { blankOption: 0 } }, []],
])('%j', (field, expected) =>
  expect(getDropdownOptions(field).map(({ label, value }) => [label, value])).toEqual(expected),
)
