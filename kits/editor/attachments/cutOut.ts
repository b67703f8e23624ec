import type { PercentCrop } from 'react-image-crop'
import type { Size } from './cropArea'

/** The part of an image under the rectangle, taken at full resolution, as a file of the given size. */
export async function cutOut(image: HTMLImageElement, { x, y, width, height }: PercentCrop, size: Size) {
  const { naturalWidth, naturalHeight } = image
  const canvas = Object.assign(document.createElement('canvas'), size)
  const context = canvas.getContext('2d')!
  context.imageSmoothingQuality = 'high'
  context.drawImage(
    image,
    (x * naturalWidth) / 100,
    (y * naturalHeight) / 100,
    (width * naturalWidth) / 100,
    (height * naturalHeight) / 100,
    0,
    0,
    size.width,
    size.height,
  )
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/png', 1))
  return blob && new File([blob], 'resizedFile', { type: blob.type })
}
