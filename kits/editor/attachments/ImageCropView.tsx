import { CloseButton } from 'kits/editor/modals/CloseButton'
import { BodyLoader } from 'kits/editor/modals/lazyModalBody'
import { lazyPart } from 'kits/loaders/lazyPart'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ImageCropperProps } from './ImageCropper'

const ImageCropper = lazyPart(() => import('./ImageCropper'), <BodyLoader />)

const Box = styled('div')({ position: 'relative', minHeight: '3.5rem' }) // holds the button also of a tiny image
const Image = styled('img')({ display: 'block', maxWidth: '100%', maxHeight: '20rem', margin: '0 auto' })

export interface ImageCropViewProps extends ImageCropperProps {
  allowCrop?: boolean
  disableReselect?: boolean
  /** Takes the image away, so that another can be picked. */
  onClick?: () => void
}

/** One picked image, with the tool that crops it if the caller wants that. */
export function ImageCropView({ allowCrop, disableReselect, onClick, ...image }: ImageCropViewProps) {
  const preview = useText('preview', 'Preview')
  const remove = useText('remove_image', 'Remove image')
  return (
    <Box>
      {allowCrop ? <ImageCropper key={image.previewUrl} {...image} /> : <Image src={image.previewUrl} alt={preview} />}
      {!disableReselect && onClick && <CloseButton isDisc label={remove} onClick={onClick} />}
    </Box>
  )
}
