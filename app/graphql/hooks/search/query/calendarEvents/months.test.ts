/*
 * Feeds answers for single months into takeMonth and checks which events remain, and in which
 * copy. The order in the list is the order of arrival, while `asked` is the order of the requests;
 * most cases turn on the two differing.
 */
import { expect, test } from 'vitest'
import { type FoundEvent, noMonths, takeMonth } from './months'

const event = (id: number, text = 'as before') =>
  ({ id, text, startTimestamp: id, folderId: 1, room: { id: 1, name: 'Deck' } }) as FoundEvent

type Answer = [month: string, asked: number, ...events: FoundEvent[]]
/**
 * Folds the answers one after another into a calendar that starts empty.
 */
const take = (...answers: Answer[]) =>
  answers.reduce((held, [month, asked, ...events]) => takeMonth(held, month, { asked, events }), noMonths(1))

// Each case has a name, its answers and the expected pairs of id and text. When month 4 loses an
// event that month 3 still lists, the shared copy goes; had month 4 brought a differing copy, an
// empty month 3 would leave it alone.
test.each<[string, Answer[], [number, string][]]>([
  [
    'each month adds its events',
    [
      ['3', 1, event(1)],
      ['4', 2, event(2)],
    ],
    [
      [1, 'as before'],
      [2, 'as before'],
    ],
  ],
  [
    'an answer replaces its month',
    [
      ['3', 1, event(1), event(2)],
      ['3', 2, event(2, 'new')],
    ],
    [[2, 'new']],
  ],
  [
    'unless it was asked for earlier',
    [
      ['3', 2, event(2, 'new')],
      ['3', 1, event(1), event(2)],
    ],
    [[2, 'new']],
  ],
  [
    'the newer copy counts',
    [
      ['3', 1, event(1)],
      ['4', 2, event(1, 'new')],
    ],
    [[1, 'new']],
  ],
  [
    'also when it came first',
    [
      ['4', 2, event(1, 'new')],
      ['3', 1, event(1)],
    ],
    [[1, 'new']],
  ],
  [
    'an event that has gone from one month is in no other',
    [
      ['3', 1, event(1)],
      ['4', 2, event(1)],
      ['4', 3],
    ],
    [],
  ],
  [
    'one that has moved stays where it is now',
    [
      ['3', 1, event(1)],
      ['4', 2, event(1, 'moved')],
      ['3', 3],
    ],
    [[1, 'moved']],
  ],
  [
    'one that was lost by one month is found by the next',
    [
      ['3', 1, event(1)],
      ['3', 3],
      ['4', 2, event(1)],
    ],
    [[1, 'as before']],
  ],
])('%s', (_, answers, expected) => {
  const events = [...take(...answers).copies.values()].map(({ event }) => [event.id, event.text])
  expect(events).toEqual(expected)
})

test('what an answer brings again is the same event, and an incomplete one stands nowhere', () => {
  const first = event(1)
  // The second answer has an equal event in a new object, and one without a room, which is
  // filtered out.
  const held = take(['3', 1, first], ['3', 2, event(1), { ...event(2), room: null } as never])
  expect([...held.copies.values()].map(({ event }) => event)).toEqual([first])
  // Identity matters beyond equality: the object first held is kept.
  expect(held.copies.get(1)!.event).toBe(first)
})
