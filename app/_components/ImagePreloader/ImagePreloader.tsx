import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, useState } from 'react'
import { imagePlace } from './imagePlace'

const Frame = styled('button')(({ theme }) => ({
  position: 'relative',
  isolation: 'isolate', // the loader lies over the image, and over nothing around
  display: 'block',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: '100%',
  margin: 0,
  padding: 0,
  overflow: 'hidden',
  border: 0,
  borderRadius: '0.375rem',
  background: theme.color.neutral[200],
  transition: 'background-color 300ms', // while the image fades in
  textAlign: 'left',
  cursor: 'pointer',
}))
const Picture = styled('img')(({ theme }) => ({
  display: 'block',
  boxSizing: 'border-box',
  maxWidth: '100%',
  height: '100%',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: '0.375rem',
  objectFit: 'contain',
}))

export interface ImagePreloaderProps {
  src: string
  /** What the image is called, for those who don't see it. */
  alt?: string
  /** In px, before halving. With both the frame fits the image, else it is as high as wished. */
  height?: number
  width?: number
  halfDimensions?: boolean
  onClick?: ComponentProps<typeof Frame>['onClick']
  /** Of the fade, as CSS has it. */
  duration?: string
  ease?: string
}

/** Keeps the image's place while it loads, then fades it in. One that can't be shown leaves its name there. */
export function ImagePreloader({
  src,
  alt = 'Image',
  height,
  width,
  halfDimensions,
  onClick,
  duration = '300ms',
  ease = 'cubic-bezier(0.215, 0.61, 0.355, 1)',
}: ImagePreloaderProps) {
  const [ended, setEnded] = useState<{ src: string; isBroken: boolean }>()
  const isLoaded = ended?.src === src
  const place = {
    ...imagePlace({ height, width, halfDimensions }),
    ...(isLoaded ? { background: 'none' } : { width: width && width * (halfDimensions ? 0.5 : 1) }),
  }
  const frame = isLoaded && ended.isBroken ? { minHeight: '2.5rem', padding: '0.5rem' } : place
  const content = (
    <>
      <Picture
        loading="lazy"
        src={src || undefined}
        alt={alt}
        onLoad={() => setEnded({ src, isBroken: false })}
        onError={() => setEnded({ src, isBroken: true })}
        style={{ opacity: isLoaded ? 1 : 0, transition: isLoaded ? `opacity ${duration} ${ease}` : undefined }}
      />
      {!isLoaded && <Loader size={60} />}
    </>
  )
  if (!onClick)
    return (
      <Frame as="div" style={{ ...frame, cursor: 'default' }}>
        {content}
      </Frame>
    )
  return (
    <Frame type="button" style={frame} onClick={onClick}>
      {content}
    </Frame>
  )
}
