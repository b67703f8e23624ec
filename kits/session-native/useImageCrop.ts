import { useMemo } from 'react'

interface ImageCrop {
  src?: unknown
  /** Cuts the image to the size instead of fitting it in. */
  crop?: boolean
  /** Drawn size; the copy has twice as many pixels, for dense screens. */
  size?: number
  height?: number
  width?: number
  cdnUrl?: string
}

/** The address of a resized copy, which the tenant's content network makes of its own images. */
export const croppedImage = ({ src, crop = true, size = 38, height = 0, width = 0, cdnUrl }: ImageCrop) =>
  typeof src === 'string' && cdnUrl && src.includes(cdnUrl)
    ? src.replace(/\.[a-z]+$/i, `_${width || 2 * size}${crop ? 'c' : 'x'}${height || 2 * size}$&`)
    : src

export function useImageCrop<Source>(image: ImageCrop & { src?: Source }): Source {
  const { src, crop, size, height, width, cdnUrl } = image
  return useMemo(
    () => croppedImage({ src, crop, size, height, width, cdnUrl }) as Source,
    [src, crop, size, height, width, cdnUrl],
  )
}
