import { DateTimePicker, type DateTimePickerProps } from 'kits/form-controls/formControlsIndex'
import { FieldRow } from './FieldRow'

/** A date with its time beside it. */
export const EventTimePicker = (props: DateTimePickerProps) => (
  <FieldRow style={{ gridTemplateColumns: props.showTime ? 'minmax(0, 3fr) minmax(0, 2fr)' : undefined }}>
    <DateTimePicker {...props} />
  </FieldRow>
)
