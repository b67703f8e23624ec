import { TextBody } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import { Translate } from '~/_translate/Translate'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'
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

export function Checkbox(props: FieldComponentProps<boolean>) {
  const mode = usePostContextState(({ mode }) => mode)
  if (mode === ModeTypes.view) return <CheckboxViewMode {...props} />
  return (
    <ValidationWrapper inputName={props.name}>
      <CheckboxAddEditMode {...props} />
    </ValidationWrapper>
  )
}
