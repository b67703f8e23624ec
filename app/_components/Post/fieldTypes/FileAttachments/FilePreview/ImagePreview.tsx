import { styled } from 'kits/settings-theme/themeIndex'
import { ImagePreloader } from '~/_components/ImagePreloader/ImagePreloader'
import { useOwnedModal } from '~/_components/Modals/ModalOwner'
import { ModalTypes } from '~/_components/Modals/useModal'
import { CoverIndicator } from './CoverIndicator'

const Frame = styled('div')({ position: 'relative' })

interface ImagePreviewProps {
  src: string
  alt?: string
  isCover?: boolean
  /** The image's own size, in px. */
  height?: number
  width?: number
}

/** An image that a click shows large. */
export function ImagePreview({ src, alt, isCover = false, height, width }: ImagePreviewProps) {
  const { openModal } = useOwnedModal()
  return (
    <Frame>
      <ImagePreloader
        src={src}
        alt={alt}
        height={height}
        width={width}
        onClick={() => openModal(ModalTypes.imagePreview, { noPadding: true }, { src })}
      />
      <CoverIndicator isCover={isCover} />
    </Frame>
  )
}
