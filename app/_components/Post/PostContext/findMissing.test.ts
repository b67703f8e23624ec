/*
 * Checks which messages findMissing gives for a post with a single field, case by case in tables.
 * Each test builds a field and a post around one value, which stands either in the entries of the
 * state or in the saved post, so both sources and the order between them are covered. The title is
 * filled in throughout, in one of these two places, so that any error that comes back belongs to
 * the field.
 */
import { expect, test } from 'vitest'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { findMissing } from './findMissing'
import { DEFAULT_INITIAL_STATE } from './reducer'
import type { SavedPost } from './types'

/**
 * The messages show which path was taken: a gap gives the label with "is required", a fault only
 * the id of its phrase, whatever its wording.
 */
const texts = {
  title: 'Title',
  isRequired: (field: string) => `${field} is required`,
  tell: ({ id }: { id: string }) => id,
}
const TOO_EARLY = 'event_ends_before_start'
/**
 * In seconds, as Date.UTC counts milliseconds: 60 less is a minute earlier on the same UTC day,
 * 86_400 less is the day before.
 */
const noon = Date.UTC(2026, 0, 5, 12) / 1000

test.each([
  ['no value', undefined, 'Date is required'],
  ['no end, and no lockout', { start_datetime: noon, end_datetime: null, lockout: null }, undefined],
  ['an end without a value', { start_datetime: noon, end_datetime: undefined }, 'Date [end_datetime] is required'],
  ['an end before its start', { start_datetime: noon, end_datetime: noon - 60 }, TOO_EARLY],
  ['an end earlier on its only day', { start_datetime: noon, end_datetime: noon - 60, allDayChecked: true }, undefined],
  ['an end on the day before', { start_datetime: noon, end_datetime: noon - 86_400, allDayChecked: true }, TOO_EARLY],
])('an event with %s', (_, value, message) => {
  // Runs the same value through a required and an optional field, since a gap counts only in the
  // first and a fault in both.
  const find = (required: boolean) => {
    const field = { name: 'date', type: 'event_datetime', label: { post: 'Date' }, required } as FormField
    const content = { title: 'Regatta', form: { date: { value } } }
    const post = { state: { ...DEFAULT_INITIAL_STATE, content }, saved: null, formDefaults: {} }
    return findMissing(post, [field], texts)[0]?.message
  }
  // An end at noon - 60 gives the fault twice, while a value that is absent gives "Date is
  // required" and then undefined.
  expect([find(true), find(false)]).toEqual([message, message === TOO_EARLY ? message : undefined])
})

// The last column is the expected message; without it nothing may be reported. With a label for
// seats, only that part is asked for, so a tick beside it doesn't help. 0 seats count as an
// answer, '' doesn't.
test.each<[string, Partial<FormField>, unknown, string?]>([
  ['a label', { type: 'label' }, undefined],
  ['readers’ answers that need an approval', { options: { require_approval: true } }, undefined],
  ['a number of seats', { options: { max_response_label: 'Seats' } }, undefined, 'Seats is required'],
  ['one that was emptied', { options: { max_response_label: 'Seats' } }, { max_responses: '' }, 'Seats is required'],
  [
    'one beside a tick',
    { options: { max_response_label: 'Seats' } },
    { require_approval: true, viewer_input: null },
    'Seats is required',
  ],
  ['no seats at all', { options: { max_response_label: 'Seats' } }, { max_responses: 0, viewer_input: null }],
])('nobody is asked for what an author can’t fill in: %s', (_, settings, value, message) => {
  // The settings come last, so that a row can replace the type too.
  const field = { name: 'done', type: 'viewer_input', label: { post: 'Done?' }, required: true, ...settings }
  const saved = { content: { title: 'Regatta', form: { done: { value } } } } as unknown as SavedPost
  const post = { state: { ...DEFAULT_INITIAL_STATE, content: {} }, saved, formDefaults: {} }
  expect(findMissing(post, [field as FormField], texts)[0]?.message).toBe(message)
})

const dropdown = { type: 'dropdown' }
const dataSet = { type: 'dataset_select', options: { data_set_id: 7 } }
// The boolean says whether the empty required field is reported, the number is the count for data
// set 7. A count of 0 silences the field, but null leaves it open whether there are choices, and
// the field is still asked for.
test.each<[string, boolean, Partial<FormField>, (number | null)?]>([
  ['a list', true, { ...dropdown, values: ['Open'] }],
  ['a text', true, { ...dropdown, values: ' ,Open' }],
  ['a number', true, { ...dropdown, values: 0 }],
  ['records', true, { ...dropdown, values: [{ label: 'Open' }] }],
  ['no values', false, dropdown],
  ['no text', false, { ...dropdown, values: '' }],
  ['an empty list', false, { ...dropdown, values: [] }],
  ['nothing between the commas', false, { ...dropdown, values: ' , ,&nbsp;' }],
  ['empty entries', false, { ...dropdown, values: ['', null, { label: ' ' }] }],
  ['only the blank choice', false, { ...dropdown, options: { blankOption: 1 } }],
  ['a data set', true, dataSet, 1],
  ['an empty data set', false, dataSet, 0],
  ['a data set of which the server says nothing', true, dataSet, null],
  ['no data set', false, { ...dataSet, options: null }, 1],
  ['a data set that was taken away', false, { ...dataSet, options: { data_set_id: null } }, 1],
])('nobody is asked to choose where there is nothing: %s', (_, isAsked, settings, count) => {
  const field = { name: 'berth', label: { post: 'Berth' }, required: true, ...settings } as FormField
  const saved = { content: { title: 'Regatta', form: {} } } as unknown as SavedPost
  const post = { state: { ...DEFAULT_INITIAL_STATE, content: {} }, saved, formDefaults: {} }
  // Keyed by the id in the field's options: a row that takes the id away finds no count, though
  // the map holds 1.
  const missing = findMissing(post, [field], texts, new Map([[7, count]]))
  expect(missing.map(({ message }) => message)).toEqual(isAsked ? ['Berth is required'] : [])
})

// '0' is text and fills its field. Rich text is judged by what it shows, so an image is enough
// without any words, and a list needs at least one filled entry.
test.each([
  ['input', '   ', true],
  ['input', '0', false],
  ['textarea', '<p><br></p><p><br></p>', true],
  ['textarea', '<p>&nbsp;</p>', true],
  ['textarea', '<p><img src="INLINE_IMAGE:7"></p>', false],
  ['metadata', [{ id: '1', name: ' ', value: '' }], true],
  ['metadata', [{ id: '1', name: '', value: '0' }], false],
])('a required field of type "%s" with %j is missing: %s', (type, value, expected) => {
  const field = { name: 'report', type, label: { post: 'Report' }, required: true } as FormField
  const state = { ...DEFAULT_INITIAL_STATE, content: { title: 'Regatta', form: { report: { value } } } }
  const missing = findMissing({ state, saved: null, formDefaults: {} }, [field], texts)
  expect(missing.map(({ message }) => message)).toEqual(expected ? ['Report is required'] : [])
})

test('what a field of another type has left under the name fills nothing', () => {
  const crew = { name: 'crew', type: 'mention', label: { post: 'Crew' }, required: true } as FormField
  // The first argument is what was saved, the second what was entered; without the second there is
  // no entry, and the saved value decides.
  const find = (value: unknown, entered?: unknown) => {
    const saved = { content: { title: 'Regatta', form: { crew: { value } } } } as unknown as SavedPost
    const form: Record<string, { value: unknown }> = entered ? { crew: { value: entered } } : {}
    const state = { ...DEFAULT_INITIAL_STATE, content: { form } }
    return findMissing({ state, saved, formDefaults: {} }, [crew], texts)
  }
  const missing = [{ inputName: 'crew', message: 'Crew is required' }]
  expect([find('Ada'), find([{ user_id: 1 }])]).toEqual([missing, []])
  // An event's value can't be held by this field, so the entry is passed over and the saved null
  // leaves the gap; 'users-1' is accepted.
  expect([find(null, { start_datetime: noon }), find(null, 'users-1')]).toEqual([missing, []])
})

// Every plain object inherits something under these names, so the lookup in the empty entries must
// see own keys only, or it wouldn't fall through to the saved "Ada".
test.each(['constructor', 'toString', '__proto__'])('what is saved under the name "%s" fills its field', (name) => {
  const field = { name, type: 'input', required: true } as FormField
  // Parsed from text because JSON.parse makes "__proto__" an own key, where an object literal
  // would set the prototype.
  const form = JSON.parse(`{"${name}":{"value":"Ada"}}`)
  const saved = { content: { title: 'Regatta', form } } as SavedPost
  const state = { ...DEFAULT_INITIAL_STATE, content: { form: {} } }
  expect(findMissing({ state, saved, formDefaults: {} }, [field], texts)).toEqual([])
})
