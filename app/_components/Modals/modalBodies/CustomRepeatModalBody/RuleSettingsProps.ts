import type { Dispatch, SetStateAction } from 'react'
import type { RecurrenceRule } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/RecurrenceRule'

/** For the settings that belong to a unit. */
export interface RuleSettingsProps {
  recurring: RecurrenceRule
  startDatetime: Date
  setRecurring: Dispatch<SetStateAction<RecurrenceRule>>
}
