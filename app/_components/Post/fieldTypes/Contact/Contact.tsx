import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ContactAddEditMode } from './ContactAddEditMode'
import type { ContactRecord } from './ContactRecord'
import { ContactViewMode } from './ContactViewMode'

/** A member or room whom readers can write to about the post. */
export function Contact(props: FieldComponentProps<ContactRecord | null>) {
  const mode = usePostContextState(({ mode }) => mode)
  if (mode === ModeTypes.view) return <ContactViewMode {...props} />
  return (
    <ValidationWrapper inputName={props.name}>
      <ContactAddEditMode {...props} />
    </ValidationWrapper>
  )
}
