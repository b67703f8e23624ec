import { PhraseError } from '~/_translate/PhraseError'
/** By their minutes before the start. */
export const options = [
  { value: -1, label: 'Select alert' },
  { value: 0, label: 'At the time of event' },
  { value: 5, label: '5 minutes before event' },
  { value: 15, label: '15 minutes before event' },
  { value: 30, label: '30 minutes before event' },
  { value: 60, label: '1 hour before event' },
  { value: 120, label: '2 hours before event' },
  { value: 1440, label: '1 day before event' },
  { value: 2880, label: '2 days before event' },
  { value: 'custom', label: 'Custom hours before event' },
] as const
const optionKeys = new Set<unknown>(options.map(({ value }) => value))

export type ReminderChoice = (typeof options)[number]['value']

export interface ReminderRow {
  /** An `empty` row has no choice: it is new, or its stored number is none of the choices. */
  type: 'empty' | 'custom' | 'preDefined'
  /** Minutes before the start. Of a custom row its hours, or the empty text while nothing is typed. */
  value: number | ''
  error?: { message: string }
}

export const DEFAULT_VALUE: ReminderRow = { type: 'empty', value: -1 }

const toRow = (minutes: number): ReminderRow => {
  if (optionKeys.has(minutes)) return { type: 'preDefined', value: minutes }
  if (minutes % 60 === 0) return { type: 'custom', value: minutes / 60 }
  return {
    type: 'empty',
    value: minutes,
    error: new PhraseError('reminder_invalid', `"${minutes}" is an invalid reminder`, { minutes }),
  }
}
const toMinutes = ({ type, value }: ReminderRow) => (type === 'custom' ? 60 * Number(value) : Number(value))

export const getNewState = (model?: number[]) => model?.map(toRow) ?? [DEFAULT_VALUE]
export const getNewModel = (rows: ReminderRow[]) => rows.map(toMinutes)

/** Hours that are typed are compared with typed ones only: those of a choice become it when the field is left. */
function hasDuplicateReminder({ type, value }: ReminderRow, others: ReminderRow[]) {
  if (type === 'custom') return !!value && others.some((other) => other.type === 'custom' && other.value === value)
  return value !== -1 && others.some((other) => toMinutes(other) === value)
}

const DUPLICATE = { message: 'Duplicate Reminder' }

/** Puts the row in the place of another one. A row is no duplicate any more once the one like it has changed. */
function replace(rows: ReminderRow[], at: number, row: ReminderRow) {
  const others = rows.toSpliced(at, 1)
  const next = rows.with(at, hasDuplicateReminder(row, others) ? { ...row, error: DUPLICATE } : row)
  return dropSettled(next)
}
const dropSettled = (rows: ReminderRow[]) =>
  rows.map((row, at) => {
    const isSettled = row.error === DUPLICATE && !hasDuplicateReminder(row, rows.toSpliced(at, 1))
    return isSettled ? { ...row, error: undefined } : row
  })

export const choose = (rows: ReminderRow[], at: number, choice: ReminderChoice) =>
  replace(rows, at, choice === 'custom' ? { type: 'custom', value: '' } : { type: 'preDefined', value: choice })

export function typeHours(rows: ReminderRow[], at: number, text: string) {
  const hours = Number.parseInt(text, 10)
  return replace(rows, at, { type: 'custom', value: Number.isNaN(hours) ? '' : hours })
}

/** Hours that are one of the choices turn into it; without any the reminder comes at the start. */
export function leaveHours(rows: ReminderRow[], at: number) {
  const minutes = toMinutes(rows[at]!)
  return optionKeys.has(minutes) ? choose(rows, at, minutes as ReminderChoice) : rows
}

export const removeRow = (rows: ReminderRow[], at: number) => dropSettled(rows.toSpliced(at, 1))
