import dayjs from 'dayjs'
import { clamp } from 'es-toolkit/math'
import type { GetAuditLogInput } from '~/graphql/gql/generated'

/** What the log is narrowed to, as the fields hold it. */
export interface FilterFields {
  /** Digits. */
  userId: string
  action: string
  /** "0" stands for all. */
  object: string
  start: Date | null
  end: Date | null
}
export const emptyFields: FilterFields = { userId: '', action: '', object: '0', start: null, end: null }

export const objectOptions = [
  { label: 'All', value: '0' },
  { label: 'User', value: 'user' },
  { label: 'Room', value: 'room' },
  { label: 'Folder', value: 'folder' },
  { label: 'Form', value: 'form' },
  { label: 'Settings', value: 'settings' },
  { label: 'unknown', value: 'unknown' },
]

const LARGEST_INT = 2 ** 31 - 1
/** The server refuses numbers beyond its `Int`, where there is neither a member nor an entry. */
const toInt = (value: number) => clamp(value, -LARGEST_INT, LARGEST_INT)

/** What is left out narrows nothing. The days count from their first to their last second, in the member's time zone. */
export const toFilters = ({ userId, action, object, start, end }: FilterFields): GetAuditLogInput => ({
  userId: userId ? toInt(Number(userId)) : undefined,
  action: action.trim() || undefined,
  object: object === '0' ? undefined : object,
  timestampStart: start ? toInt(dayjs(start).startOf('day').unix()) : undefined,
  timestampEnd: end ? toInt(dayjs(end).endOf('day').unix()) : undefined,
})
