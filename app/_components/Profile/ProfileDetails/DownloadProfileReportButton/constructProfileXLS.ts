/*
 * Turns a member's report into an .xlsx file of three sheets and saves it. Each list is mapped to
 * rows of cells, a row of headings goes on top, and the finished blob goes to `saveFile`. Shared
 * rooms and completed courses have the same shape and go through the same parser; events have
 * their own.
 */
import { decodeReferences } from 'kits/content/decodeReferences'
import { formatDate } from 'kits/form-controls/dates/localTime'
import writeExcelFile from 'write-excel-file/browser'
import { saveFile } from '~/_helpers/saveFile'

type Value = string | number | null
interface RoomRecord {
  loop_id?: Value
  name?: Value
  /** In place of `name`. */
  loop_name?: Value
}
interface EventRecord extends Omit<RoomRecord, 'name'> {
  title?: string | null
  /** In seconds. */
  start_datetime?: number | null
  post_id?: Value
  alt_post_id?: Value
}
export interface ProfileReport {
  sharedRooms?: RoomRecord[] | null
  attendedEvents?: EventRecord[] | null
  completedCourses?: RoomRecord[] | null
}

/**
 * Cells meet their headings by position alone, so this order has to match the arrays that
 * `parseRoomsData` returns.
 */
const roomsColumns = ['RoomID', 'Room Name']
/**
 * Matches `parsePostsData` in the same way; the last column, UniqueID, takes `alt_post_id`.
 */
const postsColumns = ['Event Name', 'Event Date', 'PostID', 'RoomID', 'RoomName', 'UniqueID']

/**
 * A missing list gives no rows. `loop_name` steps in only where `name` is null or undefined, not
 * where it is an empty string.
 */
const parseRoomsData = (rooms?: RoomRecord[] | null) =>
  (rooms ?? []).map(({ loop_id, name, loop_name }) => [loop_id, name ?? loop_name])

/**
 * `Date` wants milliseconds, so a start of 86400 becomes 86400000, which is 2 January 1970 in UTC.
 * The test is against null, so a start of 0 still gives a date and not an empty cell.
 */
const parsePostsData = (events?: EventRecord[] | null) =>
  (events ?? []).map(({ title, start_datetime, post_id, loop_id, loop_name, alt_post_id }) => [
    title && decodeReferences(title),
    start_datetime == null ? null : formatDate(new Date(start_datetime * 1000), 'MM/DD/YYYY'),
    post_id,
    loop_id,
    loop_name,
    alt_post_id,
  ])

/** Gives the member a spreadsheet of where somebody belongs, what they attended and what they completed. */
export async function constructProfileXLS({ sharedRooms, attendedEvents, completedCourses }: ProfileReport) {
  const workbook = writeExcelFile([
    { sheet: 'Shared Rooms', data: [roomsColumns, ...parseRoomsData(sharedRooms)] },
    { sheet: 'Attended Events', data: [postsColumns, ...parsePostsData(attendedEvents)] },
    { sheet: 'Completed Courses', data: [roomsColumns, ...parseRoomsData(completedCourses)] },
  ])
  await saveFile(await workbook.toBlob(), 'Profile_Report.xlsx')
}
