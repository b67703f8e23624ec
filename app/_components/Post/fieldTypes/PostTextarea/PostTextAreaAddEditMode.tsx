import { useGlobalAttachmentContext } from '~/_components/Post/GlobalAttachments/GlobalAttachmentsContext'
import { useGlobalMentionHashtagContext } from '~/_components/Post/GlobalMentionAndHashtag/GlobalMentionAndHashtagContext'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { FieldComponentProps } from '../FieldComponentProps'
import { TextareaAddEditMode } from './TextareaAddEditMode'

/** A rich-text field of the post around. */
export function PostTextAreaAddEditMode({
  name,
  label,
  required,
  padded,
  localValue,
  savedValue,
  preFilledValue,
  onChange,
}: FieldComponentProps<string | null>) {
  const post = usePostContextStore()
  const roomId = usePostContextState(({ state, saved }) => state.roomId ?? saved?.room?.id)
  const files = useGlobalAttachmentContext()
  const { addMentions, addTags } = useGlobalMentionHashtagContext()
  return (
    <ValidationWrapper inputName={name}>
      <TextareaAddEditMode
        {...{ name, label, padded, roomId }}
        required={!!required}
        value={(localValue === undefined ? savedValue : (localValue ?? '')) ?? undefined}
        preFilledValue={preFilledValue ?? undefined}
        onChange={(html) => {
          files?.onTextareaChange(html)
          onChange(html)
        }}
        savedAttachments={files?.allAttachments}
        onImageInsert={files?.onInlineImageInsert}
        onImageRemove={(address) => files?.onImageRemoveByUrl(address, name)}
        isStillWanted={(html) => post.get().state.content.form?.[name]?.value === html}
        onAddMentions={addMentions}
        onAddTags={addTags}
      />
    </ValidationWrapper>
  )
}
