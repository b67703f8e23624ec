/*
 * Shows one field's files in two ways: as a labelled list for readers when the post is in view
 * mode, and otherwise as an editable list inside the form's validation and label. Both draw on the
 * same items, made from the first value that is set among the local, saved and prefilled ones.
 * Edits leave through `onChange`, and come back as `localValue` if the form keeps them.
 */
import { FieldGroup } from 'kits/form-controls/FieldGroup'
import { useMemo } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { PostFileAttachmentsAddEditMode } from '~/_components/Post/PostFileAttachments/PostFileAttachmentsAddEditMode'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'
import type { FileAttachmentsAddEditModeProps } from './FileAttachmentsAddEditMode'
import { FileAttachmentsViewMode } from './FileAttachmentsViewMode'
import { type FileItem, translateFileIntoFileItem } from './FileItem'

interface FileAttachmentsFieldProps
  extends FieldComponentProps<FileItem[]>,
    Pick<FileAttachmentsAddEditModeProps, 'fileType'> {}

/** Files of any kind, or of one. */
export function FileAttachmentsField({
  name,
  label,
  options,
  required,
  localValue,
  savedValue,
  preFilledValue,
  onChange,
  fileType,
}: FileAttachmentsFieldProps) {
  const { mode, isScheduledPost } = usePostContextState(({ mode, isScheduledPost }) => ({ mode, isScheduledPost }))
  // `??` passes over null and undefined alone, so a local list that the member has emptied stays
  // empty and doesn't bring the saved files back.
  const value = localValue ?? savedValue ?? preFilledValue
  // Each translation makes a new list with new items, so without the memo every render would hand
  // new objects to the lists below.
  const fileItems = useMemo(() => translateFileIntoFileItem(value), [value])
  // The label goes with the files: when all are drafts and the post isn't scheduled, `some` gives
  // false and nothing is rendered.
  if (mode === ModeTypes.view)
    return (
      fileItems.some(({ draft }) => isScheduledPost || !draft) && (
        <div>
          <ViewLabel>{label?.post}</ViewLabel>
          <FileAttachmentsViewMode
            fileItems={fileItems}
            showDrafts={isScheduledPost}
            showDownload={options?.show_download}
            showEmbed={!!options?.show_embed}
            showViewReport={!!options?.show_view_report}
            disclaimer={options?.disclaimer}
          />
        </div>
      )
    )
  // A `max` of 0 becomes undefined, which means no limit.
  return (
    <ValidationWrapper inputName={name}>
      <FieldGroup noBorder label={label?.input} required={!!required}>
        <PostFileAttachmentsAddEditMode
          fileItems={fileItems}
          onChange={onChange}
          allowRequirements={!!options?.allow_requirements}
          maxFiles={options?.max || undefined}
          fileType={fileType}
          fieldName={name}
        />
      </FieldGroup>
    </ValidationWrapper>
  )
}

export const ImagesField = (props: FieldComponentProps<FileItem[]>) => (
  <FileAttachmentsField {...props} fileType="image" />
)
export const VideosField = (props: FieldComponentProps<FileItem[]>) => (
  <FileAttachmentsField {...props} fileType="video" />
)
