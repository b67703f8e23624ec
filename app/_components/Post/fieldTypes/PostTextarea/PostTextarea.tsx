import { lazyPart } from 'kits/loaders/lazyPart'
import { EditorPlace } from '~/_components/FormElements/RichTextEditor/EditorPlace'
import { useGlobalAttachmentContext } from '~/_components/Post/GlobalAttachments/GlobalAttachmentsContext'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import type { FieldComponentProps } from '../FieldComponentProps'
import { TextareaViewMode } from './TextareaViewMode'

/** Who only reads posts needs no editor. */
const PostTextAreaAddEditMode = lazyPart<FieldComponentProps>(
  async () => ({ default: (await import('./PostTextAreaAddEditMode')).PostTextAreaAddEditMode }),
  ({ label, required, padded }) => <EditorPlace {...{ padded }} label={label?.input} required={!!required} />,
)

export function PostTextarea(props: FieldComponentProps<string | null>) {
  const isRead = usePostContextState(({ mode }) => mode === ModeTypes.view)
  const savedAttachments = useGlobalAttachmentContext()?.allAttachments
  return isRead ? (
    <TextareaViewMode {...props} savedAttachments={savedAttachments} />
  ) : (
    <PostTextAreaAddEditMode {...props} />
  )
}
