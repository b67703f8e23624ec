/*
 * Shows a single picture inside a dialog, with a loader beside it until the browser has either
 * loaded the picture or failed to.
 */
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { useTranslate } from '~/_translate/useTranslate'

// The frame around it needs some of a narrow or low window too.
const Place = styled('div')({
  display: 'grid',
  placeItems: 'center',
  minWidth: '6rem',
  minHeight: '6rem',
  padding: '2rem',
})
/**
 * The fixed part of each limit wins only in small windows: with a rem of 16px, a width of 360px
 * allows 280px (100vw - 5rem) and not 288px (80vw).
 */
const Picture = styled('img')({
  display: 'block',
  maxWidth: 'min(80vw, 100vw - 5rem)',
  maxHeight: 'min(75vh, 100dvh - 10rem)',
  borderRadius: 6,
})

interface ImagePreviewModalBodyProps extends ModalBodyProps {
  src: string
}

export default function ImagePreviewModalBody({ src, titleId }: ImagePreviewModalBodyProps) {
  const [isLoading, setIsLoading] = useState(true)
  // Serves failure too, or a picture that can't be fetched would leave the loader turning for
  // good.
  const finish = () => setIsLoading(false)
  return (
    <Place>
      {isLoading && <Loader size={60} />}
      <Picture
        id={titleId}
        src={src}
        alt={useTranslate({ id: 'image', defaultText: 'Image' })}
        onLoad={finish}
        onError={finish}
      />
    </Place>
  )
}
