import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { FieldComponentProps } from '../FieldComponentProps'
import { MentionAddEditMode } from './MentionAddEditMode'
import { MentionViewMode } from './MentionViewMode'
import type { SavedMention } from './mentionForm'

/** Members and groups named in a field, such as those who have to do something. */
export function Mention(props: FieldComponentProps<string, SavedMention[]>) {
  const mode = usePostContextState(({ mode }) => mode)
  if (mode === ModeTypes.view) return <MentionViewMode {...props} />
  return (
    <ValidationWrapper inputName={props.name}>
      <MentionAddEditMode {...props} />
    </ValidationWrapper>
  )
}
