import { styled } from 'kits/settings-theme/themeIndex'
import { ImagePreloader } from '~/_components/ImagePreloader/ImagePreloader'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { CoverIndicator } from './CoverIndicator'

const Frame = styled('div')({ position: 'relative' })

interface ImagePreviewProps {
  src: string
  alt?: string
  isCover?: boolean
  /** The image's own, in px. */
  height?: number
}

/** An image that a click shows large. */
export function ImagePreview({ src, alt, isCover = false, height }: ImagePreviewProps) {
  const { openModal } = useModal()
  return (
    <Frame>
      <ImagePreloader
        src={src}
        alt={alt}
        height={height}
        onClick={() => openModal(ModalTypes.imagePreview, { noPadding: true }, { src })}
      />
      <CoverIndicator isCover={isCover} />
    </Frame>
  )
}
