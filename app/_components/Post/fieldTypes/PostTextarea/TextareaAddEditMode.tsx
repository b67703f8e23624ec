/*
 * Joins the editor, the uploads of its images and the text that is stored. `useTextWithImages`
 * gives the text with addresses the editor can show; what the editor reports goes back to `text`,
 * which tells the owner the stored form. `ImageUploads` draws the pending uploads around the
 * editor.
 */
import type { ComponentProps } from 'react'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import type { FieldComponentProps } from '../FieldComponentProps'
import type { TextOwner } from './createTextWithImages'
import { ImageUploads } from './ImageUploads'
import { useTextWithImages } from './useTextWithImages'

type EditorProps = Omit<
  ComponentProps<typeof CustomEditor>,
  | 'id'
  | 'label'
  | 'defaultValue'
  | 'pluginConfig'
  | 'hideToolbar'
  | 'doneUploading'
  | 'onMentionSelect'
  | 'onHashtagSelect'
>
/**
 * The owner's callbacks come from `TextOwner` and not from the editor's props, as they get
 * attachments and stored text where the editor deals in elements and addresses. Only `onChange` is
 * made required again.
 */
interface TextareaAddEditModeProps extends Omit<EditorProps, keyof TextOwner>, Partial<TextOwner> {
  /** As it is stored, like what `onChange` gets. */
  value?: string
  /** Shown where there is no value. */
  preFilledValue?: string
  onChange: (html: string) => void
  /** Those that images of the text can stand for. */
  savedAttachments?: Attachment[]
  onAddMentions?: (members: SearchEntity[]) => void
  onAddTags?: (tags: SearchEntity[]) => void
  label?: FieldComponentProps['label']
  disableImageUpload?: boolean
  /** Of the field. */
  name?: string
  /**
   * Taken out of the props below, so that it doesn't reach the editor with the rest.
   */
  id?: number
}

/**
 * One array for all renders: `savedAttachments` is a dependency of an effect in
 * `useTextWithImages`, which a new `[]` would run after each render.
 */
const none: Attachment[] = []
const nothing = () => {}

/** Writes rich text whose images are stored as attachments. It needs an `InFlightAttachmentsContextProvider` around it. */
export function TextareaAddEditMode({
  value,
  preFilledValue,
  onChange,
  savedAttachments = none,
  onImageInsert = nothing,
  onImageRemove = nothing,
  isStillWanted = () => true,
  onAddMentions,
  onAddTags,
  label,
  disableImageUpload = false,
  name,
  id: _,
  ...editor
}: TextareaAddEditModeProps) {
  // Only a missing value lets the pre-filled text in: with '' and a pre-filled 'Hi' the editor
  // starts empty.
  const { text, shown, pending } = useTextWithImages({
    ...{ name, savedAttachments, onChange, onImageInsert, onImageRemove, isStillWanted },
    value: value ?? preFilledValue ?? '',
  })
  // An image without a `src` is passed on as '', which `addImages` skips.
  return (
    <ImageUploads items={pending} inlineFiles={text.get().inlineFiles} onCancel={text.cancel}>
      <CustomEditor
        {...editor}
        label={label?.input ?? ''}
        value={shown}
        onChange={text.report}
        pluginConfig={{ emojiEnabled: true, imageEnabled: !disableImageUpload }}
        onImageInsert={(images) => text.addImages(images.map((image) => image.getAttribute('src') ?? ''))}
        onImageRemove={text.removeImage}
        doneUploading={!pending.length}
        onMentionSelect={(member) => onAddMentions?.([member as SearchEntity])}
        onHashtagSelect={(tag) => onAddTags?.([tag as SearchEntity])}
      />
    </ImageUploads>
  )
}
