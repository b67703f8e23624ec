import { faEllipsis } from '@fortawesome/free-solid-svg-icons/faEllipsis'
import { Input } from 'kits/form-controls/Input'
import { Icon } from 'kits/icons/iconIndex'
import { type ComponentProps, memo, useId, useState } from 'react'
import type { CoverChoice } from '~/_components/Post/PostCover/PostCoverContext'
import { useTranslate } from '~/_translate/useTranslate'
import { useVideoProperties } from '~/graphql/hooks/attachments/query/useVideoProperties'
import type { FileItem } from '../FileItem'
import { FileCard, FileHead } from './FileCard'
import { FileNameRow } from './FileNameRow'
import { FileOptions, OptionSwitch } from './FileOptions'
import { getFileKind, getMimeType } from './fileKinds'
import { ManageSubtitles } from './ManageSubtitles/ManageSubtitles'
import { StoredPreview } from './StoredPreview'

export interface FilePreviewAddEditModeProps {
  fileItem: FileItem
  onRemove: (id: number) => void
  onMoveUp: (id: number) => void
  onMoveDown: (id: number) => void
  onChange: (id: number, change: Partial<Pick<FileItem, 'note' | 'thumbnailUrl' | 'required'>>) => void
  /** Without it the file can't be the post's cover. */
  onMakeCover?: (choice: CoverChoice) => void
  isCover?: boolean
  isFirst: boolean
  isLast: boolean
  allowRequirements?: boolean
  /** Of the caption. */
  placeholder?: string
  /** The part by which the file is dragged. */
  handleRef?: ComponentProps<'div'>['ref']
  /** The member goes on here. */
  autoFocus?: boolean
}

/** A stored file of a list, with what its author may say of it. */
export const FilePreviewAddEditMode = memo(function FilePreviewAddEditMode({
  fileItem,
  onRemove,
  onMoveUp,
  onMoveDown,
  onChange,
  onMakeCover,
  isCover = false,
  isFirst,
  isLast,
  allowRequirements = false,
  placeholder,
  handleRef,
  autoFocus,
}: FilePreviewAddEditModeProps) {
  const { id, name, size, note, required, typeSpecificProps } = fileItem
  const { subtitles = [] } = useVideoProperties(id, typeSpecificProps)
  const [isOpen, setOpen] = useState(false)
  const optionsId = useId()
  const { icon, preview } = getFileKind(getMimeType(fileItem))
  const options = useTranslate({ id: 'options', defaultText: 'Options' })
  const addCaption = useTranslate({ id: 'add_a_caption', defaultText: 'Add a caption' })
  return (
    <FileCard>
      <FileHead ref={handleRef} data-drag-handle="">
        <StoredPreview
          file={fileItem}
          isCover={isCover}
          userCanEdit
          onThumbnailChange={(address) => {
            onChange(id, { thumbnailUrl: address })
            if (isCover) onMakeCover?.({ checked: true, id })
          }}
        />
        <FileNameRow icon={icon} name={name} size={size}>
          <Icon
            icon={faEllipsis}
            label={options}
            onClick={() => setOpen(!isOpen)}
            aria-expanded={isOpen}
            aria-controls={optionsId}
            autoFocus={autoFocus}
          />
        </FileNameRow>
      </FileHead>
      <div>
        <Input
          value={note ?? ''}
          placeholder={placeholder || addCaption}
          aria-label={placeholder || addCaption}
          spellCheck
          onChange={({ target }) => onChange(id, { note: target.value })}
        />
        {preview === 'video' && <ManageSubtitles open={isOpen} attachmentId={id} provisionedSubtitles={subtitles} />}
        <FileOptions
          id={optionsId}
          isOpen={isOpen}
          isFirst={isFirst}
          isLast={isLast}
          onMoveUp={() => onMoveUp(id)}
          onMoveDown={() => onMoveDown(id)}
          onRemove={() => onRemove(id)}
        >
          {allowRequirements && (
            <OptionSwitch checked={!!required} onChange={(checked) => onChange(id, { required: checked })}>
              Make required
            </OptionSwitch>
          )}
          {onMakeCover && preview && (
            <OptionSwitch checked={isCover} onChange={(checked) => onMakeCover({ checked, id })}>
              Make cover
            </OptionSwitch>
          )}
        </FileOptions>
      </div>
    </FileCard>
  )
})
