/*
 * Holds picked files until they are uploaded or cropped. The list of items decides what is seen:
 * with none there is a drop area, a single image gets a preview or the cropper, and anything else
 * becomes rows. Uploading hands the list to a notice that lives on after the dialog, while a
 * cropped file goes straight to the caller.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { buttonsInView, keepClear } from 'kits/settings-theme/buttonsInView'
import { useFailureText } from 'kits/settings-theme/failureText'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useRef, useState } from 'react'
import { AttachmentFileRow } from './AttachmentFileRow'
import type { FileItem, PickedFile, UseUploadAttachment } from './FileItem'
import { ImageCropView, type ImageCropViewProps } from './ImageCropView'
import { UploadsNotice } from './UploadsNotice'
import { usePreviewUrl } from './usePreviewUrl'
import { WaitingFilesGuard } from './WaitingFilesGuard'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  minWidth: 'min(20rem, calc(100vw - 3rem))',
  '& > input': { position: 'absolute' }, // hidden, but the gap would count it
})
/**
 * The selector asks only whether the attribute exists. It is therefore set to undefined when no
 * file is dragged, which makes React omit it; the value false would be written out and match too.
 */
const DropArea = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  minHeight: '8rem',
  border: `2px dashed ${theme.color.neutral[300]}`,
  borderRadius: 6,
  transition: 'background-color 150ms, border-color 150ms',
  '&[data-active]': { borderColor: theme.color.primary, background: theme.color.neutral[100] },
}))

const End = styled('div')(({ theme }) => buttonsInView(theme))

/** Aligned with the cropper's button; the frame may have no padding. */
const OtherImage = styled('div')({ padding: '0 0.5rem 0.5rem' })

const texts = {
  crop: { id: 'crop_image', defaultText: 'Crop image' },
  drag: { id: 'drag_files', defaultText: 'Drag files' },
  add: { id: 'add_attachment', defaultText: 'Add attachment' },
  change: { id: 'select_different_image', defaultText: 'Select different image' },
  upload: { id: 'upload', defaultText: 'Upload' },
}

/**
 * The key is made up, because two picked files may have the same name. No files at all give an
 * empty list.
 */
const toItems = (files: PickedFile[] = []): FileItem[] => files.map((file) => ({ file, uuid: crypto.randomUUID() }))

/** The file that is shown as an image; a cropped image may be of any kind that the browser shows. */
function shownImage(items: FileItem[], allowCrop: boolean) {
  // Two images are shown as rows, like other files. A single `image/webp` is shown as an image
  // only if it may be cropped; without cropping it has to be jpeg, png or gif.
  const [only, ...others] = items
  const isImage = allowCrop ? /^image\// : /^image\/(jpeg|png|gif)$/
  return only && !others.length && isImage.test(only.file.type) ? only.file : undefined
}

export interface FileAttachmentModalBodyProps
  extends ModalBodyProps,
    Pick<ImageCropViewProps, 'allowCrop' | 'disableReselect' | 'onFileCrop' | 'width' | 'height'> {
  /** Uploads each file after the dialog has closed. */
  useUploadAttachmentHook?: UseUploadAttachment
  /**
   * Read only when the dialog is first rendered; a later change of this property doesn't reach the
   * list.
   */
  files?: PickedFile[]
  hideUploadButton?: boolean
  /**
   * Offers another pick while the present file stays in the list, unlike the preview's remove
   * button, which empties the list at once.
   */
  allowSelectDifferentImage?: boolean
}

/** Takes files and uploads them, or has one image cropped. */
export default function FileAttachmentModalBody({
  closeModal,
  titleId,
  useUploadAttachmentHook,
  files,
  hideUploadButton = false,
  allowCrop = false,
  disableReselect,
  onFileCrop,
  width,
  height,
  allowSelectDifferentImage = false,
}: FileAttachmentModalBodyProps) {
  // Passed as a function so that the keys are made once and not on each render.
  const [items, setItems] = useState(() => toItems(files))
  const image = shownImage(items, allowCrop)
  // The hook runs without an image too. While there is an image but no URL yet, neither the
  // preview nor a row is rendered.
  const previewUrl = usePreviewUrl(image)
  const { enqueueSnackbar } = useSnackbar()
  const text = useFailureText()
  const { getInputProps, rootProps, isDragActive, open } = useUniversalDropzone({
    noClick: true,
    noKeyboard: true,
    // A new pick replaces the list instead of adding to it. An empty one, as when the picker is
    // left without a choice, keeps what was there.
    callback: (picked) => picked.length > 0 && setItems(toItems(picked)),
  })

  // Null as long as the button isn't rendered, that is without items or with `hideUploadButton`;
  // the optional call below then does nothing.
  const uploadButton = useRef<HTMLButtonElement>(null)
  useEffect(() => {
    // the frame can't hold the focus before it begins to fade in
    const timer = setTimeout(() => uploadButton.current?.focus(), 10)
    // The dialog may be gone before the 10 milliseconds are over.
    return () => clearTimeout(timer)
  }, [])

  const upload = () => {
    // Without the hook there is nothing to run, and the button just closes the dialog.
    if (useUploadAttachmentHook)
      enqueueSnackbar('', {
        anchorOrigin: { vertical: 'top', horizontal: 'center' },
        persist: true,
        holdsWork: true,
        isBelowHead: true,
        // The hook is handed on uncalled: each row calls it for its own file and so has its own
        // loading state and error. The notice persists, so it needs its key to close itself after
        // the last row.
        content: (id) => <UploadsNotice id={id} files={items} useUploadAttachmentHook={useUploadAttachmentHook} />,
      })
    closeModal()
  }
  // The result doesn't become an item, so it isn't uploaded from here; what happens to it is up to
  // `onFileCrop`.
  const takeCropped = (file: File) => {
    onFileCrop?.(file)
    closeModal()
  }

  // The guard is mounted only while items wait. Emptying the list, as the preview's remove button
  // does, therefore also ends the question before leaving.
  return (
    <Column {...rootProps}>
      <input {...getInputProps()} aria-hidden />
      {items.length > 0 && <WaitingFilesGuard count={items.length} />}
      {allowCrop && (
        <span id={titleId} hidden>
          {text(texts.crop)}
        </span>
      )}
      {items.length === 0 && (
        <>
          <DropArea data-active={isDragActive || undefined}>
            <T6>{text(texts.drag)}</T6>
          </DropArea>
          <Button secondary center text={text(texts.add)} onClick={open} />
        </>
      )}
      {image
        ? previewUrl && (
            <ImageCropView
              {...{ previewUrl, allowCrop, disableReselect, width, height }}
              onClick={() => setItems([])}
              onFileCrop={takeCropped}
            />
          )
        : items.map(({ file, uuid }) => <AttachmentFileRow key={uuid} file={file} />)}
      {items.length > 0 && allowSelectDifferentImage && (
        <OtherImage>
          <Button tertiary center text={text(texts.change)} onClick={open} />
        </OtherImage>
      )}
      {items.length > 0 && !hideUploadButton && (
        <End ref={keepClear}>
          <Button center text={text(texts.upload)} ref={uploadButton} onClick={upload} />
        </End>
      )}
    </Column>
  )
}
