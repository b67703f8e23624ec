/*
 * Lays a date picker out in a grid row, split 3 to 2 when `showTime` is set. `onFocus` sits on the
 * row, so focus in either field bubbles up to it.
 */
import { DateTimePicker, type DateTimePickerProps } from 'kits/form-controls/formControlsIndex'
import type { FocusEventHandler } from 'react'
import { FieldRow } from './FieldRow'

interface EventTimePickerProps extends DateTimePickerProps {
  onFocus?: FocusEventHandler
}

/** A date with its time beside it. */
export const EventTimePicker = ({ onFocus, ...picker }: EventTimePickerProps) => (
  <FieldRow
    style={{ gridTemplateColumns: picker.showTime ? 'minmax(0, 3fr) minmax(0, 2fr)' : undefined }}
    onFocus={onFocus}
  >
    <DateTimePicker {...picker} />
  </FieldRow>
)
