import { faUpload } from '@fortawesome/free-solid-svg-icons/faUpload'
import { Button } from 'kits/buttons/buttonIndex'
import { isTooSmall } from 'kits/editor/attachments/cropArea'
import { getPreviewUrl } from 'kits/session-native/getPreviewUrl'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import type { ReactNode } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'
import { imageSize } from './imageSize'

export interface ImageCropSelectorProps {
  /** The size in px that the image must have in the end; a missing side is free. */
  width?: number
  height?: number
  buttonText?: ReactNode
  /** Such as "image/png". */
  accept?: string
  /** Gets a local address of the final image, always before `onFileChange`. */
  onUrlChange?: (address: string) => void
  /** Gets the final image and its local address. */
  onFileChange?: (file: File, address: string) => void
  /** Shows images below the size in the crop dialog, where another can be picked, instead of refusing them. */
  allowSmallerSizes?: boolean
  /** The button was pressed. */
  onClick?: () => void
}

/** A button that takes an image of a set size and has larger ones cropped. */
export function ImageCropSelector({
  width,
  height,
  buttonText,
  accept,
  onUrlChange,
  onFileChange,
  allowSmallerSizes = false,
  onClick,
}: ImageCropSelectorProps) {
  const { openModal } = useModal()
  const { enqueueError } = useErrorSnackbar()
  const tooSmall = useTranslate({ id: 'image_too_small' })

  const report = (file: File, address: string) => {
    onUrlChange?.(address)
    onFileChange?.(file, address)
  }
  const take = async (file: File) => {
    const address = getPreviewUrl(file)
    const size = await imageSize(address)
    if (size && size.width === width && size.height === height) return report(file, address)
    URL.revokeObjectURL(address)
    if (!size) return
    if (isTooSmall(size, { width, height }) && !allowSmallerSizes) return enqueueError(tooSmall)
    openModal(
      ModalTypes.attachFile,
      { noPadding: true },
      {
        files: [file],
        hideUploadButton: true,
        width,
        height,
        allowCrop: true,
        disableReselect: true,
        allowSelectDifferentImage: true,
        onFileCrop: (cropped: File) => report(cropped, getPreviewUrl(cropped)),
      },
    )
  }

  const { getRootProps, getInputProps } = useUniversalDropzone({
    accept,
    noKeyboard: true, // the button inside is what the keyboard reaches
    callback: ([file]) => file && take(file),
  })
  return (
    <div {...getRootProps({ onClick })}>
      <input {...getInputProps()} aria-hidden />
      <Button secondary type="button" text={buttonText} rightIcon={faUpload} />
    </div>
  )
}
