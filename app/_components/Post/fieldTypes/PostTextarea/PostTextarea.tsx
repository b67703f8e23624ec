/*
 * Chooses between reading and writing a rich-text field by the mode of the post. The editor is
 * imported on demand, and the stored text is drawn in an `EditorPlace` of the same label and
 * padding until then. Both faces get the attachments that images of the text refer to.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { EditorPlace } from '~/_components/FormElements/RichTextEditor/EditorPlace'
import { useGlobalAttachmentContext } from '~/_components/Post/GlobalAttachments/GlobalAttachmentsContext'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import type { FieldComponentProps } from '../FieldComponentProps'
import type { PostTextAreaAddEditModeProps } from './PostTextAreaAddEditMode'
import { StoredText } from './StoredText'
import { TextareaViewMode } from './TextareaViewMode'

// Who only reads posts needs no editor.
const PostTextAreaAddEditMode = lazyPart<PostTextAreaAddEditModeProps>(
  async () => ({ default: (await import('./PostTextAreaAddEditMode')).PostTextAreaAddEditMode }),
  ({ label, required, padded, localValue, savedValue, savedAttachments }) => {
    const text = localValue ?? savedValue
    return (
      <EditorPlace padded={padded} label={label?.input} required={!!required}>
        {text && <StoredText text={text} attachments={savedAttachments} />}
      </EditorPlace>
    )
  },
)

/** A field that holds rich text. */
export function PostTextarea(props: FieldComponentProps<string | null>) {
  const isRead = usePostContextState(({ mode }) => mode === ModeTypes.view)
  const savedAttachments = useGlobalAttachmentContext()?.allAttachments
  // A change of mode swaps the component, so React drops the state of the editor's hooks. A text
  // with pending uploads outlives that, since the upload items hold it.
  const Face = isRead ? TextareaViewMode : PostTextAreaAddEditMode
  return <Face {...props} savedAttachments={savedAttachments} />
}
