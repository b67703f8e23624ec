import { mapValues } from 'es-toolkit'
import { guessTimezone } from '~/_helpers/time/guessTimezone'
import type { FieldComponentProps } from './FieldComponentProps'
import { fieldTypeComponentMap } from './fieldTypeComponentMap'

const HOUR = 3600
/** The next full one. */
const fromDate = (Math.floor(Date.now() / 1000 / HOUR) + 1) * HOUR

const placeHolderParagraph =
  'Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris nisi ut aliquip ex ea commodo consequat. Duis aute irure dolor in reprehenderit in voluptate velit esse cillum dolore eu fugiat nulla pariatur. Excepteur sint occaecat cupidatat non proident, sunt in culpa qui officia deserunt mollit anim id est laborum.'

const samples: Record<string, Partial<FieldComponentProps>> = {
  input: { name: 'Name', savedValue: 'Lorem ipsum dolor sit amet' },
  textarea: { savedValue: placeHolderParagraph },
  dropdown: { name: 'Name', savedValue: 'Dropdown Value' },
  input_long: { savedValue: 1 },
  input_double: { savedValue: 0.5 },
  event_datetime: {
    savedValue: {
      start_datetime: fromDate,
      end_datetime: fromDate + HOUR,
      creator_timezone: guessTimezone(),
      lockout: false,
      allDayChecked: false,
      reminders: [-1],
    },
  },
  date: { savedValue: fromDate },
  checkbox: { savedValue: 1 },
  dataset_select: { savedValue: [{ value: 1, name: 'Data Item' }] },
}

/** What the form builder shows of each type of field, as if a post with it were read. */
export const postPreviewFieldTypeMap: typeof fieldTypeComponentMap = {
  ...fieldTypeComponentMap,
  ...mapValues(samples, (sample, type) => {
    const Field = fieldTypeComponentMap[type]
    return Field && ((props: FieldComponentProps) => <Field {...props} {...sample} />)
  }),
}
