import { expect, test } from 'vitest'
import { groupMessages } from './groupMessages'
import type { ChatMessage } from './messages'

type Said = [author: number, timestamp: number, more?: Partial<ChatMessage>]

test.each<[string, Said[], (number | undefined)[]]>([
  [
    'counts from the first message of a group',
    [
      [1, 0],
      [1, 200],
      [1, 299],
      [1, 300],
    ],
    [0, undefined, undefined, 300],
  ],
  [
    'another member in between opens two groups',
    [
      [1, 5],
      [2, 6],
      [1, 7],
    ],
    [5, 6, 7],
  ],
  [
    'an edited message stands alone',
    [
      [1, 5],
      [1, 6, { editedTimestamp: 9 }],
      [1, 7],
      [1, 8],
    ],
    [5, 6, 7, undefined],
  ],
  [
    'the header moves to the first message that shows, and goes with the last',
    [
      [1, 5, { deleted: true }],
      [1, 6],
      [1, 7],
      [2, 8, { deleted: true }],
    ],
    [5, undefined],
  ],
  [
    'what failed long ago doesn’t join a new group',
    [
      [1, 5000],
      [1, 10, { unsent: true }],
    ],
    [5000, 10],
  ],
])('%s', (_, said, headers) => {
  const messages = said.map(([id, timestamp, more]) => ({ user: { id }, timestamp, ...more }) as ChatMessage)
  expect(groupMessages(messages).map(({ groupTimestamp }) => groupTimestamp)).toEqual(headers)
})
