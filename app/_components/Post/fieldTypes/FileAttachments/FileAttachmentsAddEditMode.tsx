import { Accessibility, Feedback, PointerActivationConstraints } from '@dnd-kit/dom'
import { DragDropProvider, PointerSensor } from '@dnd-kit/react'
import { Checkbox } from 'kits/form-controls/Checkbox'
import { useLatest } from 'kits/react-tools/useLatest'
import { Column, styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { PendingFileItem, TakeFile } from '~/_components/Post/InFlightAttachments/createInFlightAttachments'
import { useInFlightAttachments } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import type { PostCover } from '~/_components/Post/PostCover/PostCoverContext'
import { orderAfterDrop } from '~/_components/Sorting/orderAfterDrop'
import { Translate } from '~/_translate/Translate'
import type { PickedFile } from '~/graphql/hooks/posts/mutations/startUpload'
import { FileDropzone } from './FileDropzone'
import type { FileItem } from './FileItem'
import type { FilePreviewAddEditModeProps } from './FilePreview/FilePreviewAddEditMode'
import { PendingFilePreview } from './FilePreview/PendingFilePreview'
import { insertAfter, moveFile, reorderFiles } from './fileLists'
import { glideFiles } from './glideFiles'
import { SortableFile } from './SortableFile'
import { Undo } from './Undo'
import { useFileList } from './useFileList'

const Files = styled(Column)({
  '&:empty': { display: 'none' },
  '& > *': { transition: '200ms', transitionProperty: 'translate, opacity' },
})

// A click shows a picture large, and a finger scrolls.
const sensors = [
  PointerSensor.configure({
    activationConstraints: ({ pointerType }) =>
      pointerType === 'touch'
        ? [new PointerActivationConstraints.Delay({ value: 200, tolerance: 5 })]
        : [new PointerActivationConstraints.Distance({ value: 5 })],
    // a player has parts of its own to be dragged
    preventActivation: ({ target }) => target instanceof Element && !!target.closest('[data-no-drag]'),
  }),
]

const mimeTypes = { image: 'image/*', video: 'video/*', all: undefined }
const noFiles: FileItem[] = []
const doNothing = () => {}
type Row = FileItem | PendingFileItem
const isPending = (row: Row): row is PendingFileItem => 'upload' in row

export interface FileAttachmentsAddEditModeProps extends Partial<PostCover> {
  fileItems?: FileItem[]
  /** Gets the whole list after each change, without removed files and those that are still uploaded. */
  onChange?: (items: FileItem[]) => void
  /** Takes an inline image out of the post, with its place in the text. */
  onRemoveFile?: (id: number) => void
  allowRequirements?: boolean
  /** The list takes no more files. */
  isClosed?: boolean
  /** The list takes a single file. */
  maxFiles?: number
  fileType?: keyof typeof mimeTypes
  /** Tells the lists of one post apart. */
  fieldName?: string
  /** Of the captions. */
  placeholder?: string
  /** The place for new files is one line high, as on phones. */
  isFlat?: boolean
}

/** A list of files that is added to, put in order and captioned. Needs the provider of uploads in flight, but no post. */
export function FileAttachmentsAddEditMode({
  fileItems = noFiles,
  onChange = doNothing,
  onRemoveFile,
  allowRequirements,
  isCover,
  onMakeCover,
  isClosed = false,
  maxFiles,
  fileType = 'all',
  fieldName,
  placeholder,
  isFlat,
}: FileAttachmentsAddEditModeProps) {
  const [items, change] = useFileList(fileItems, onChange)
  const uploads = useInFlightAttachments()
  const { receiveFileItems } = uploads
  const pending = uploads.pendingFileItems.filter((item) => !item.inline && item.fieldName === fieldName)
  const [showInline, setShowInline] = useState(false)
  /** The file on which the member goes on. */
  const [focusId, setFocusId] = useState<number>()
  const { openModal } = useModal()
  const list = useRef<HTMLDivElement>(null)
  const dropzone = useRef<HTMLButtonElement>(null)

  const isShown = ({ inline }: FileItem) => !inline || showInline
  const shown = items.filter(isShown)
  const files = shown.filter(({ deleted }) => !deleted)
  /** A file on its way stands where it will stay. */
  const all = pending.reduce<Row[]>((before, item) => insertAfter(before, item, item.after), items)
  const rows = all.filter((row) => isPending(row) || isShown(row))

  const takeStored: TakeFile = useEffectEvent((file, { id, after }) => {
    const row = list.current!.children[rows.findIndex((each) => each.id === id)]
    if (row?.contains(document.activeElement)) setFocusId(file.id)
    const next = change((before) => insertAfter(before, file, after))
    if (!file.thumbnailUrl) return
    const followers = next.slice(next.indexOf(file) + 1).map(({ id }) => id)
    onMakeCover?.({ checked: true, id: file.id, setOnlyIfDefaultNotSet: true, followers })
  })
  useEffect(() => receiveFileItems(fieldName, (file, place) => takeStored(file, place)), [receiveFileItems, fieldName])

  const addFiles = (files: PickedFile[]) => {
    if (!files.length) return // none that was dropped is of a kind that fits
    if (maxFiles) change((before) => before.filter(({ deleted }) => !deleted)) // the new one takes the place
    const taken = maxFiles ? files.slice(0, 1) : files
    const added = taken.map((file) => ({ file, id: crypto.randomUUID(), fieldName }))
    flushSync(() => uploads.addPendingFileItems(added, all.at(-1)?.id))
    // behind a phone's buttons it would look as if nothing had been picked
    ;[...list.current!.children].at(-taken.length)?.scrollIntoView({ block: 'nearest' })
  }
  const removePending = (id: string) => {
    flushSync(() => uploads.removePendingFileItem(id))
    dropzone.current?.focus()
  }

  const mark = (id: number, deleted: boolean) =>
    change((before) => before.map((item) => (item.id === id ? { ...item, deleted } : item)))
  const lostCover = useRef<number>(undefined)
  const remove = (id: number) => {
    const file = items.find((item) => item.id === id)!
    if (!file.inline) {
      if (isCover?.(file)) {
        lostCover.current = id
        onMakeCover?.({ checked: false, id, isFileGone: true })
      }
      return glideFiles(list.current!, () => mark(id, true))
    }
    openModal(
      ModalTypes.confirmAction,
      {},
      {
        message: <Translate id="remove_inline_attachment_warning" />,
        confirmButtonText: <Translate id="remove" defaultText="Remove" />,
        confirmAction: () => onRemoveFile?.(id),
      },
    )
  }
  const restore = (id: number) => {
    glideFiles(list.current!, () => {
      setFocusId(id)
      mark(id, false)
    })
    if (lostCover.current === id) onMakeCover?.({ checked: true, id, setOnlyIfDefaultNotSet: true })
  }
  const moveBy = (id: number, step: 1 | -1) =>
    glideFiles(list.current!, () => change((before) => moveFile(before, id, step, isShown)))

  // what the files get stays the same: a caption redraws its own file only
  const latest = useLatest({ remove, moveBy })
  const [handlers] = useState(
    (): Pick<FilePreviewAddEditModeProps, 'onChange' | 'onRemove' | 'onMoveUp' | 'onMoveDown'> => ({
      onChange: (id, edit) => change((before) => before.map((item) => (item.id === id ? { ...item, ...edit } : item))),
      onRemove: (id) => latest.current.remove(id),
      onMoveUp: (id) => latest.current.moveBy(id, -1),
      onMoveDown: (id) => latest.current.moveBy(id, 1),
    }),
  )

  const isFull = isClosed || (!!maxFiles && (pending.length > 0 || items.some(({ deleted }) => !deleted)))
  return (
    <Column>
      {!isFull && <FileDropzone ref={dropzone} onDrop={addFiles} accept={mimeTypes[fileType]} isFlat={isFlat} />}
      {items.some(({ inline }) => inline) && (
        <Checkbox
          inlineLabel
          label="Show inline attachments"
          checked={showInline}
          onChange={(_, next) => setShowInline(next)}
        />
      )}
      <DragDropProvider
        sensors={sensors}
        // the arrows are for those who have no pointer
        plugins={(plugins) => [
          ...plugins.filter((plugin) => plugin !== Accessibility && plugin !== Feedback),
          Feedback.configure({ feedback: 'clone' }),
        ]}
        onDragEnd={(event) => {
          const order = orderAfterDrop(files, event)
          if (order !== files) change((before) => reorderFiles(before, order))
        }}
      >
        <Files ref={list}>
          {rows.map((item) =>
            isPending(item) ? (
              <PendingFilePreview key={item.id} fileItem={item} onRemove={removePending} />
            ) : item.deleted ? (
              <Undo key={item.id} fileItem={item} onClick={restore} />
            ) : (
              <SortableFile
                key={item.id}
                fileItem={item}
                index={files.indexOf(item)}
                disabled={uploads.hasPendingFileUploads}
                isFirst={item === shown[0]}
                isLast={item === shown.at(-1)}
                isCover={isCover?.(item)}
                onMakeCover={onMakeCover}
                allowRequirements={allowRequirements}
                placeholder={placeholder}
                autoFocus={item.id === focusId}
                {...handlers}
              />
            ),
          )}
        </Files>
      </DragDropProvider>
    </Column>
  )
}
