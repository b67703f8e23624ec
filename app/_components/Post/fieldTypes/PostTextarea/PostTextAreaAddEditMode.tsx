/*
 * Ties the rich-text editor to the post around it: values, room, attachments, mentions and tags
 * come from the contexts here, so that `TextareaAddEditMode` needs to know nothing of posts. Each
 * change goes to the attachment context and to the field's own `onChange`.
 */
import { ownValue } from 'kits/react-tools/ownValue'
import { useGlobalAttachmentContext } from '~/_components/Post/GlobalAttachments/GlobalAttachmentsContext'
import { useGlobalMentionHashtagContext } from '~/_components/Post/GlobalMentionAndHashtag/GlobalMentionAndHashtagContext'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import type { FieldComponentProps } from '../FieldComponentProps'
import { TextareaAddEditMode } from './TextareaAddEditMode'

export interface PostTextAreaAddEditModeProps extends FieldComponentProps<string | null> {
  /** Those that images of the text can stand for. */
  savedAttachments?: Attachment[]
}

/** A rich-text field of the post around. */
export function PostTextAreaAddEditMode({
  name,
  label,
  required,
  padded,
  localValue,
  savedValue,
  preFilledValue,
  savedAttachments,
  onChange,
}: PostTextAreaAddEditModeProps) {
  const post = usePostContextStore()
  // A room chosen in the draft goes before the one the post was saved in.
  const roomId = usePostContextState(({ state, saved }) => state.roomId ?? saved?.room?.id)
  const files = useGlobalAttachmentContext()
  const { addMentions, addTags } = useGlobalMentionHashtagContext()
  // A local value of null means that the text was emptied: it becomes '', so neither the saved nor
  // the pre-filled text returns. Only undefined falls back to the saved value.
  return (
    <ValidationWrapper inputName={name}>
      <TextareaAddEditMode
        {...{ name, label, padded, roomId }}
        required={!!required}
        value={(localValue === undefined ? savedValue : (localValue ?? '')) ?? undefined}
        preFilledValue={preFilledValue ?? undefined}
        onChange={(html) => {
          files?.onTextareaChange(html, name)
          onChange(html)
        }}
        savedAttachments={savedAttachments}
        onImageInsert={files?.onInlineImageInsert}
        isStillWanted={(html) => {
          // Read from the store when asked, as the question comes after the field has gone and no
          // render brings newer state.
          const { mode, state, saved } = post.get()
          // The draft's entry counts as a whole: if its value is null, the text is '' and not the
          // saved one.
          const entry = ownValue(state.content.form, name) ?? ownValue(saved?.content?.form, name)
          return mode !== ModeTypes.view && (entry?.value ?? '') === html
        }}
        onAddMentions={addMentions}
        onAddTags={addTags}
      />
    </ValidationWrapper>
  )
}
