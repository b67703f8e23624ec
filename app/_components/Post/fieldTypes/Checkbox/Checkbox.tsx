import { TextBody } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'
import { withFaces } from '../withFaces'
import { CheckboxAddEditMode } from './CheckboxAddEditMode'

function CheckboxViewMode({ label, savedValue }: Pick<FieldComponentProps, 'label' | 'savedValue'>) {
  if (savedValue == null) return null
  const answers = { true: <Translate id="yes" defaultText="Yes" />, false: <Translate id="no" defaultText="No" /> }
  return (
    <div>
      <ViewLabel>{label?.post}</ViewLabel>
      <TextBody>{answers[String(savedValue) as keyof typeof answers] ?? String(savedValue)}</TextBody>
    </div>
  )
}

export const Checkbox = withFaces<boolean>(CheckboxViewMode, CheckboxAddEditMode)
