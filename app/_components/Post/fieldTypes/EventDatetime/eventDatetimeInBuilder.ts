/*
 * Describes the event field to the form builder: its label, how it can be searched, and a sample
 * for the preview.
 */
import { guessTimezone } from '~/_helpers/time/guessTimezone'
import type { FieldInBuilder } from '../FieldInBuilder'
import { fromDate, toDate } from '../sampleTime'

/**
 * The zone of the sample is guessed once, when this module is loaded.
 */
export const eventDatetimeInBuilder: FieldInBuilder = {
  label: { id: 'event_datetime_field' },
  settings: 'DefaultOption',
  defaultSearchRule: 'range',
  searchRules: ['range', 'none'],
  sample: {
    savedValue: {
      start_datetime: fromDate,
      end_datetime: toDate,
      creator_timezone: guessTimezone(),
      lockout: false,
      allDayChecked: false,
      reminders: [-1],
    },
  },
  ownNameNote: {
    id: 'event_field_name_note',
    defaultText: 'Under this name the event won’t show in calendars. They only know “event_datetime”.',
  },
}
