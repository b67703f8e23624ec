import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { FieldComponentProps } from '../FieldComponentProps'
import { InputFormFieldAddEditMode } from './InputFormFieldAddEditMode'
import { InputFormFieldViewMode } from './InputFormFieldViewMode'

/** A line of text, or a number. */
export function InputFormField(props: FieldComponentProps<string, string | number>) {
  const mode = usePostContextState(({ mode }) => mode)
  if (mode === ModeTypes.view) return <InputFormFieldViewMode {...props} />
  // the server fills it in
  if (props.options?.default_value) return null
  return (
    <ValidationWrapper inputName={props.name}>
      <InputFormFieldAddEditMode {...props} />
    </ValidationWrapper>
  )
}
