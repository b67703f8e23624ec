import type { PercentCrop } from 'react-image-crop'

export interface Size {
  width: number
  height: number
}
/** In px; a missing side is free. */
export type TargetSize = Partial<Size>

export const isTooSmall = (size: Size, { width = 0, height = 0 }: TargetSize) =>
  size.width < width || size.height < height

/** What a rectangle covers of an image of this size. */
export const covered = ({ width, height }: PercentCrop, image: Size): Size => ({
  width: Math.round((image.width * width) / 100),
  height: Math.round((image.height * height) / 100),
})

/** The rectangle to start with: the target as it is, or in the same shape as much of it as the shown image holds. */
export function firstCrop(shown: Size, natural: Size, target: TargetSize): PercentCrop {
  const whole = { unit: '%', x: 0, y: 0, width: 100, height: 100 } as const
  if (isTooSmall(natural, target)) return whole
  const { width = shown.width, height = shown.height } = target
  const hasShape = target.width && target.height
  const scale = hasShape ? Math.min(1, shown.width / width, shown.height / height) : 1
  return {
    ...whole,
    width: Math.min(100, (100 * scale * width) / shown.width),
    height: Math.min(100, (100 * scale * height) / shown.height),
  }
}

/** The size of the cropped file: as on the screen, but never below the target where the image was shown smaller. */
export function outputSize(shown: Size, { width = 0, height = 0 }: TargetSize): Size {
  if (width && height) {
    const outputWidth = Math.max(shown.width, width)
    return { width: outputWidth, height: Math.round((outputWidth * height) / width) }
  }
  const scale = Math.max(1, width / shown.width, height / shown.height)
  return { width: Math.round(shown.width * scale), height: Math.round(shown.height * scale) }
}
