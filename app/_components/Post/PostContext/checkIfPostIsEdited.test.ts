/*
 * Checks checkIfPostIsEdited against one saved post that has fields of several types. The first
 * test feeds the post's own written form back in and expects no change; the table then applies one
 * change per row and states whether it counts. Both go through isEdited, which lays the change
 * over the default state.
 */
import { expect, test } from 'vitest'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { checkIfPostIsEdited } from './checkIfPostIsEdited'
import { DEFAULT_INITIAL_STATE } from './reducer'
import { toWrittenContent } from './toWritten'
import type { PostState, SavedPost } from './types'

/**
 * Its thumbnail equals the post's coverUrl below, which is what makes picture 7 the current cover:
 * choosing id 7 again finds the same URL and is no change.
 */
const picture = { id: 7, note: 'Pier', thumbnailUrl: '/7.png', required: false, inline: null, type: 'image' }
const values = {
  people: [
    { user_id: 5, alias: 'eva' },
    { group_id: 2, group_name: 'Deck' },
  ],
  places: [
    { name: 'Kiel', value: 10 },
    { name: 'Bergen', value: 9 },
  ],
  before: [{ prereq_id: 1, alt_post_id: 'course-1', completed: false }],
  body: '<p>Hello <img src="INLINE_IMAGE:7"></p>',
  pictures: [picture],
  price: '12.5',
  when: { start_datetime: 1_800_000_000 },
  answers: { max_responses: 5, total_attending: 2 },
}
/**
 * Each key of `values` needs an entry here, as the comparison skips a field whose name the form
 * doesn't know.
 */
const types = {
  people: 'mention',
  places: 'dataset_select',
  before: 'prereq_ids',
  body: 'textarea',
  pictures: 'images',
  price: 'input_double',
  when: 'event_datetime',
  answers: 'viewer_input',
}
const form = { fields: Object.entries(types).map(([name, type]) => ({ name, type })) } as FormDetails
/**
 * Recipient 1 is also the author, and the third has no id, so its email serves as the key. The
 * keys are thus 1, 5 and the address, or 5 and the address without the author; either list counts
 * as unchanged.
 */
const saved = {
  id: 1,
  room: { id: 3 },
  folder: { id: 4 },
  user: { id: 1 },
  isPrivate: true,
  privatePostRecipients: [{ id: 1 }, { id: 5 }, { id: null, email: 'x@example.org' }],
  content: {
    title: 'R&amp;D',
    mentions: [{ user_id: 12 }, { user_id: 34 }],
    tags: ['tide'],
    coverUrl: '/7.png',
    attachments: [picture],
    form: Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { value }])),
  },
} as unknown as SavedPost

/**
 * An undefined post, as in rows without a fourth entry, falls back to `saved`, while null stays
 * null. The spread is shallow, so a row's content replaces the default content as a whole. With
 * isSuperAdmin false, rich text is cleaned on both sides before it is compared.
 */
const isEdited = (change: Partial<PostState>, post: SavedPost | null = saved, isSuperAdmin = false) =>
  checkIfPostIsEdited({ state: { ...DEFAULT_INITIAL_STATE, ...change }, saved: post, form, isSuperAdmin })
const field = (name: string, value: unknown) => ({ content: { form: { [name]: { value } } } })

test('a post in its written form is the same post', () => {
  // Takes the server's form of the post to the one that is sent, where the title is decoded and
  // mentions become prefixed ids.
  const content = toWrittenContent(saved, form)
  expect(content.title).toBe('R&D')
  expect(content.form.people!.value).toBe('users-5,groups-2')
  expect(isEdited({ content, roomId: 3, folderId: 4, recipientUserIds: [5], recipientEmails: ['x@example.org'] })).toBe(
    false,
  )
  // Room 9 differs from the saved room, but without a saved post the check ends before any
  // comparison.
  expect(isEdited({ content, roomId: 9 }, null), 'not saved yet').toBe(false)
})

/**
 * Null rather than undefined on purpose: a destructuring default doesn't replace null, so these
 * rows exercise the handling of null lists.
 */
const bare = { ...saved, content: { ...saved.content, tags: null, mentions: null, coverUrl: null } } as SavedPost
// Some rows traced: mentions '34,12' become ['34', '12'], which differs from the saved ['12',
// '34'], so order counts. A thumbnail of null takes over '/7.png' from the saved file at the same
// index and is equal, while '/8.png' is not. A deleted file is filtered out, leaving none against
// one. A post that is private and has no room skips the room comparison, so room 9 has no effect.
test.each<[string, boolean, Partial<PostState>, SavedPost?]>([
  ['another room', true, { roomId: 9 }],
  ['the room chosen before a post became private', false, { roomId: 9 }, { ...saved, room: null, folder: null }],
  ['recipients in another order', true, { recipientUserIds: [], recipientEmails: ['x@example.org', '5'] }],
  ['the author among the recipients', false, { recipientUserIds: [1, 5], recipientEmails: ['x@example.org'] }],
  [
    'recipients from before a private post moved into a room',
    false,
    { recipientUserIds: [5] },
    { ...saved, isPrivate: false, privatePostRecipients: [] },
  ],
  ['an emptied title', true, { content: { title: '' } }],
  ['mentions in another order', true, { content: { mentions: '34,12' } }],
  ['no tags where there were none', false, { content: { tags: [], mentions: '' } }, bare],
  ['no cover where there was none', false, { content: { coverAttachmentId: null } }, bare],
  ['the cover taken away', true, { content: { coverAttachmentId: null } }],
  ['the same picture as the cover', false, { content: { coverAttachmentId: 7 } }],
  ['a new caption', true, { content: { attachments: [{ ...picture, note: 'Quay' }] } }],
  ['what only the list editor knows', false, { content: { attachments: [{ ...picture, processing: false }] } }],
  ['a picture that the server has made', false, { content: { attachments: [{ ...picture, thumbnailUrl: null }] } }],
  ['another picture', true, { content: { attachments: [{ ...picture, thumbnailUrl: '/8.png' }] } }],
  ['a file that was taken out', true, { content: { attachments: [{ ...picture, deleted: true }] } }],
  ['a file of a field taken out', true, field('pictures', [])],
  ['an emptied number', true, field('price', '')],
  ['an end without a value, which is never sent', false, field('when', { ...values.when, end_datetime: undefined })],
  ['what readers have answered meanwhile', false, field('answers', { max_responses: 5, total_attending: 1 })],
  ['another number of seats', true, field('answers', { max_responses: 6, total_attending: 2 })],
  ['a field that the form lacks', false, field('other', 'x')],
  ['another text', true, field('body', '<p>Hello</p>')],
  ['what the server cleans away', false, field('body', `${values.body.replace('<p>', '<p onclick="x()">')}`)],
])('%s: %s', (_, expected, change, post) => {
  expect(isEdited(change, post)).toBe(expected)
})
