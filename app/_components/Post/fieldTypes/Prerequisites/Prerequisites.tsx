import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { FieldComponentProps } from '../FieldComponentProps'
import { PrerequisitesAddEditMode } from './PrerequisitesAddEditMode'
import { PrerequisitesViewMode } from './PrerequisitesViewMode'
import type { SavedPrerequisite } from './prerequisiteForm'

/** The posts that have to be completed before this one. */
export function Prerequisites(props: FieldComponentProps<string, SavedPrerequisite[]>) {
  const mode = usePostContextState(({ mode }) => mode)
  if (mode === ModeTypes.view) return <PrerequisitesViewMode {...props} />
  return (
    <ValidationWrapper inputName={props.name}>
      <PrerequisitesAddEditMode {...props} />
    </ValidationWrapper>
  )
}
