import dayjs from 'dayjs'
import { daysOfWeekOptions } from '~/types/globalOptions'

export const daysOfWeek = daysOfWeekOptions.map(({ value }) => value)

/** "MO" for a Monday. */
export const dayCodeOf = (day: Date) => dayjs(day).format('dd').toUpperCase()

const endings: Partial<Record<Intl.LDMLPluralRule, string>> = { one: 'st', two: 'nd', few: 'rd' }
const rules = new Intl.PluralRules('en', { type: 'ordinal' })

/** "5th", for a number or its text. */
export const ordinal = (number: number | string) => `${number}${endings[rules.select(Number(number))] ?? 'th'}`
