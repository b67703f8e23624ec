import { GraphQLError } from 'graphql'
import type { Data } from '../../data/data.ts'
import { type EventTimes, hoursOf, timesOf } from '../../data/eventTimes.ts'
import type { FormField } from '../../data/forms.ts'
import type { Post } from '../../data/posts.ts'
import { settingsOf } from '../../data/rooms.ts'
import { isCurrent } from '../posts/postAccess.ts'
import { fieldsOf, fieldsToFill, roomOf } from '../posts/postRights.ts'

/** Editors show each message beside its field. */
export function refuseFields(errors: { inputName: string; message: string }[]) {
  if (errors.length)
    throw new GraphQLError('Some fields of the post have to change', {
      extensions: { errors: errors.map((error) => ({ type: 'InvalidFormValue', ...error })) },
    })
}

/** Refuses values that are not the member's to write; `names` are the fields that were sent. */
export function checkRightsToFill(data: Data, post: Post, userId: number, names: string[]) {
  const fillable = fieldsToFill(data, post, userId)
  const others = fieldsOf(data, post).filter((field) => names.includes(field.name) && !fillable.includes(field))
  refuseFields(others.map(({ name }) => ({ inputName: name, message: 'Only owners of the room fill this in' })))
}

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && !value.length)

/** Whether there is anything to choose, in a field that can't be filled otherwise. */
function canChoose({ dataSets }: Data, { type, options, values }: FormField) {
  if (type === 'dataset_select')
    return dataSets.some(({ id, values }) => id === options.data_set_id && values.length > 0)
  return !['dropdown', 'radio'].includes(type) || /[^\s,]/.test(String(values ?? ''))
}

/** What an author can be asked for: no label, no empty list, and of the readers' answer only the number of seats. */
function isMissing(data: Data, form: Post['content']['form'], field: FormField) {
  const { name, type, options } = field
  const value = form[name]?.value
  if (type === 'label' || !canChoose(data, field)) return false
  if (type === 'viewer_input') return !!options.max_response_label && isEmpty(Object(value).max_responses)
  return isEmpty(value)
}

/** Of a post that is out already only the `changed` fields count: it may be older than its form. */
export function checkRequired(data: Data, post: Post, userId: number, changed?: string[]) {
  const missing = fieldsToFill(data, post, userId).filter(
    (field) => field.required && (changed?.includes(field.name) ?? true) && isMissing(data, post.content.form, field),
  )
  refuseFields(missing.map(({ name, label }) => ({ inputName: name, message: `${label.input || name} is required` })))
}

/** Some rooms hold one event at a time. Those that the post replaces don't count. */
export function checkOverlap(data: Data, post: Post, dates: EventTimes[], replaced: Post[]) {
  if (!settingsOf(roomOf(data, post)).preventOverlappingEvents) return
  const others = data.posts.filter(
    (other) => other.id !== post.id && other.roomId === post.roomId && isCurrent(other) && !replaced.includes(other),
  )
  const wanted = dates.map(hoursOf)
  const isTaken = others.some((other) => {
    const times = timesOf(other)
    const held = times && hoursOf(times)
    return held && wanted.some(({ start, end }) => start < held.end && end >= held.start)
  })
  if (isTaken)
    refuseFields([{ inputName: 'event_datetime', message: 'An event in this date/time range already exists' }])
}
