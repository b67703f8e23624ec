import { IconImagePreview, type IconImagePreviewProps } from './IconImagePreview'
import { LazySvgIcon } from './LazySvgIcon'
import type { SvgIconRecord } from './SvgIconRecord'

export interface IconImageSvgPreviewProps extends IconImagePreviewProps {
  /** Drawn instead of the image. */
  svgIcon?: SvgIconRecord | null
  /** The box of the caller in px: the icon takes half of it. */
  size: number
}

/** The icon of an item that has a stored icon, an image, or both. */
export function IconImageSvgPreview({ svgIcon, size, border = 'round', ...image }: IconImageSvgPreviewProps) {
  const half = size / 2
  const { loaderSize = half, hasDarkBackground } = image
  if (!svgIcon) return <IconImagePreview {...image} size={half} border={border} loaderSize={loaderSize} />
  return <LazySvgIcon {...{ svgIcon, border, loaderSize, hasDarkBackground }} size={half} />
}
