/*
 * Fills one room with sample posts: a trip, a task, a policy, a training, a talk and a weekly
 * series of lessons. The inner post() finds the folder for a form and passes the answers that
 * answersOf deals out to createRoomPost. Times are Unix seconds counted from now(), so the trip
 * lies ahead and the lessons lie partly behind. The room must own a folder for each form used
 * here.
 */
import { Temporal } from 'temporal-polyfill'
import { now } from '../now.ts'
import { createRoomPost } from './createPost.ts'
import { formOf } from './forms.ts'
import { occurrencesOf } from './occurrences.ts'
import type { Post } from './posts.ts'
import type { Room } from './rooms.ts'

const DAY = 24 * 3600
const zone = 'Europe/Berlin'

/** Each Tuesday at half past five, from some weeks ago on. */
function lessons() {
  const today = Temporal.PlainDate.from(new Date(now() * 1000).toISOString().slice(0, 10))
  // Taking off dayOfWeek leads to a Sunday, five more days to the Tuesday before it. On a
  // Wednesday that is 3 + 5 = 8 days, then 28 more, so the lessons run from five weeks before this
  // week's Tuesday to seven weeks after it.
  const first = today.subtract({ days: today.dayOfWeek + 5, weeks: 4 })
  const start = first.toZonedDateTime({ timeZone: zone, plainTime: '17:30' }).epochMilliseconds / 1000
  // The count matches the 13 topics, which are looked up by position; a fourteenth lesson would
  // find no topic for its title.
  const recurring = { repeat: 'weekly', interval: 1, weekDays: 'TU', until: null, count: 13 } as const
  return occurrencesOf({ start_datetime: start, end_datetime: start + 2 * 3600, creator_timezone: zone, recurring })
}

const topics =
  'Tacking|Gybing|Reefing|Right of way|Lights|Sea charts|Tides|Anchoring|Radio|First aid|Mooring|Weather|Night watch'.split(
    '|',
  )

/** The posts of a room that asks its members a lot: all kinds of answers, and a few members who are silent. */
export function createSailingSchool(room: Room): Post[] {
  const createdTimestamp = now() - 20 * DAY
  const answersOf = (values: unknown[]) =>
    Object.fromEntries(
      room.memberIds.flatMap((id, place) => {
        // Members take the values in turn, and undefined leaves a member out. With five values,
        // places 0, 5 and 10 stay silent; a 0 still counts as an answer.
        const response = values[place % values.length]
        return response === undefined ? [] : [[id, { response, checkedIn: false }]]
      }),
    )
  function post(
    id: number,
    form: string,
    title: string,
    text: string,
    values: unknown[],
    more?: Record<string, unknown>,
  ) {
    const folder = room.folders.find(({ formId }) => formId === formOf(form).id)!
    const facts = { id, createdTimestamp, answers: answersOf(values) }
    return createRoomPost(room, folder, facts, title, { body: `<p>${text}</p>`, ...more })
  }

  const [yes, no] = ['Attending', 'Not Attending']
  // Rounds up to a UTC midnight nine to ten days ahead, then adds nine hours: day 100.5 gives day
  // 110, 9:00 UTC.
  const start = Math.ceil(now() / DAY + 9) * DAY + 9 * 3600
  const times = { start_datetime: start, end_datetime: start + 8 * 3600, creator_timezone: zone, reminders: [1440, 60] }
  const trip = post(
    801,
    'event',
    'A day on the water',
    'We sail to the island and back. Lunch is on board.',
    [undefined, yes, yes, no, yes],
    { event_datetime: times },
  )
  trip.content.form.viewer_input = { name: 'viewer_input', value: { max_responses: 20 } }
  return [
    trip,
    post(
      802,
      'task',
      'Patch the mainsail',
      'Everybody sews one seam.',
      [undefined, 'In Progress', 'Completed', 'Not Started'],
      { due_date: now() + 16 * DAY, priority: 'Medium', assigned_to: [{ group_id: 1, group_name: 'Crew' }] },
    ),
    post(803, 'policy', 'Life jackets', 'On deck everybody wears one, always.', [undefined, 1, 1, 0, 1]),
    post(804, 'training', 'Knots', 'Bowline, clove hitch and figure eight.', [undefined, 0, 1, 1]),
    post(805, 'speaker', 'Around the Horn', 'Two women, one boat, 90 days.', [
      undefined,
      'Online',
      'In the hall',
      'Another time',
    ]),
    ...lessons().map((times, place) => ({
      ...post(
        810 + place,
        'event',
        `${topics[place]}: evening lesson`,
        'We meet at the boathouse.',
        [undefined, yes, yes, no],
        { event_datetime: times },
      ),
      series: 810,
      createdTimestamp: createdTimestamp - 30 * DAY - place, // lists begin with the first lesson
    })),
  ]
}
