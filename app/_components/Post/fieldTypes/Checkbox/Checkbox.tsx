/*
 * Joins the reading and the editing face of a checkbox field. Readers see the label with the
 * answer below it.
 */
import { TextBody } from 'kits/settings-theme/themeIndex'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'
import { withFaces } from '../withFaces'
import { CheckboxAddEditMode } from './CheckboxAddEditMode'
import { CheckboxAnswer } from './CheckboxAnswer'

function CheckboxViewMode({ label, savedValue }: Pick<FieldComponentProps, 'label' | 'savedValue'>) {
  // Just null and undefined hide the field: false is an answer and goes on to be shown as "No".
  if (savedValue == null) return null
  return (
    <div>
      <ViewLabel>{label?.post}</ViewLabel>
      <TextBody>
        <CheckboxAnswer value={savedValue} />
      </TextBody>
    </div>
  )
}

export const Checkbox = withFaces<boolean>(CheckboxViewMode, CheckboxAddEditMode)
