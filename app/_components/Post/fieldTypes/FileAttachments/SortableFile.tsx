import { useSortable } from '@dnd-kit/react/sortable'
import { styled } from 'kits/settings-theme/themeIndex'
import { FilePreviewAddEditMode, type FilePreviewAddEditModeProps } from './FilePreview/FilePreviewAddEditMode'

const Place = styled('div')({
  '&[data-dnd-placeholder]': { opacity: 0.3 },
  '&:not([data-fixed]) [data-drag-handle]': { cursor: 'grab', touchAction: 'manipulation' },
})

interface SortableFileProps extends Omit<FilePreviewAddEditModeProps, 'handleRef'> {
  /** In the whole list. */
  index: number
  disabled: boolean
}

/** A file that is put in its place by dragging its picture or name. */
export function SortableFile({ index, disabled, ...preview }: SortableFileProps) {
  const { ref, handleRef } = useSortable({ id: preview.fileItem.id, index, disabled, transition: { duration: 200 } })
  return (
    <Place ref={ref} data-fixed={disabled || undefined}>
      <FilePreviewAddEditMode {...preview} handleRef={handleRef} />
    </Place>
  )
}
