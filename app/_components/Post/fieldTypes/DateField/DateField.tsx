/*
 * Shows a stored date next to a calendar icon, and pairs this view with the date picker through
 * withFaces. Dates are held in Unix seconds.
 */
import { faCalendarDays } from '@fortawesome/free-solid-svg-icons/faCalendarDays'
import { formatDate } from 'kits/form-controls/dates/localTime'
import { Icon } from 'kits/icons/iconIndex'
import { Row, TextBody } from 'kits/settings-theme/themeIndex'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'
import { withFaces } from '../withFaces'
import { DateFieldAddEditMode } from './DateFieldAddEditMode'

function DateFieldViewMode({ label, savedValue }: Pick<FieldComponentProps<number>, 'label' | 'savedValue'>) {
  // Zero counts as no date, just as null does.
  if (!savedValue) return null
  // Date counts in milliseconds, hence the factor of 1000.
  return (
    <div>
      <ViewLabel>{label?.post}</ViewLabel>
      <Row>
        <Icon icon={faCalendarDays} size={1.25} />
        <TextBody>{formatDate(new Date(savedValue * 1000), 'MM/DD/YYYY')}</TextBody>
      </Row>
    </div>
  )
}

export const DateField = withFaces<number | null>(DateFieldViewMode, DateFieldAddEditMode)
