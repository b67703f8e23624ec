/*
 * Builds one post whose values match the fields of the `inspection` form by name. The values are
 * written plainly first, and `mapValues` then wraps each as `{ name, value }`, the shape in which
 * a post's content holds them.
 */
import { mapValues } from 'es-toolkit'
import { checklist, photo } from './attachments.ts'
import { formOf } from './forms.ts'
import type { Post } from './posts.ts'

/**
 * Unix seconds, and fixed, so the post doesn't move with the clock. The other times count from
 * here: the event lasts 7200 seconds, or two hours, and the next inspection is due 365 days later.
 */
const start = 1_765_890_000

/** A post that has a value in every field of its form, as readers get it. */
export function createInspectionPost(origin: string): Post {
  // The same paper serves three times. The copies in `logs` and in the attachments get ids of
  // their own, and the one in `logs` is not required.
  const paper = { ...checklist(origin), required: true }
  const values = {
    body: '<p>Two days in the dry dock, and <strong>nothing serious</strong>.</p>',
    ship: 'MS Polaris',
    reference: '50',
    passengers: '1200',
    repair_cost: '18250.5',
    berth: 'South quay',
    event_datetime: {
      start_datetime: start,
      end_datetime: start + 7200,
      allDayChecked: false,
      creator_timezone: 'Europe/Berlin',
      reminders: [-1],
      recurring: 'none',
    },
    due_date: start + 31_536_000,
    seaworthy: true,
    inspectors: [
      { user_id: 3, alias: 'chiara' },
      { group_id: 2, group_name: 'Bridge' },
    ],
    contact: {
      type: 'users',
      id: 4,
      name: 'Dmitri Halonen',
      image: `${origin}/cdn/members/4.svg`,
      button_label: 'Ask',
    },
    harbours: [{ name: 'Turku', value: 21 }],
    alt_post_id: 'inspection-polaris',
    prereq_ids: [{ prereq_id: 1, alt_post_id: 'course-1' }],
    papers: [paper],
    logs: [{ ...paper, id: 5, note: null, required: false }],
    photos: [{ ...photo(origin, 'harbour', 3), note: 'On the way home' }],
    measurements: [{ name: 'Hull', value: '14 mm', id: '6f1c0f0e-8a5b-4b57-9d0a-2f3f5d1f7a10' }],
    approval: 'Ada Lindqvist',
    defects: 'A scratch at the bow door',
    budget: '25000',
    weather: 'Rough%20sea',
    checked: 'Deep sea gear',
    insured: true,
  }
  // The id 50 stands here, in `content` and as text in `reference`, and has to change in all three
  // together.
  return {
    id: 50,
    roomId: 8,
    folderId: 26,
    userId: 2,
    formId: formOf('inspection').id,
    deleted: false,
    createdTimestamp: start,
    content: {
      id: 50,
      title: 'Inspection of MS Polaris',
      form: mapValues(values, (value, name) => ({ name, value })),
      tags: ['drydock', 'polaris'],
      mentions: [{ user_id: 5, alias: 'eva' }],
      attachments: [photo(origin, 'harbour', 6), { ...paper, id: 7 }],
    },
    likedBy: [],
    views: [{ userId: 1, timestamp: start + 600, sinceEdit: true }],
    comments: [],
  }
}
