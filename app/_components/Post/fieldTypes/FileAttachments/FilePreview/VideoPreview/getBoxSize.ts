import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'

/** The highest box, in px. */
export const getMaxHeight = (isMobile: boolean) => (isMobile ? 220 : 400)

/** Some servers send text. */
const toPixels = (length?: number | string) => Number.parseInt(String(length), 10) || undefined

/** How large a film's box wishes to be, in px, by the film's own size. */
export function getBoxSize(film: Pick<VideoProperties, 'width' | 'height'>, isMobile: boolean) {
  const width = toPixels(film.width)
  const height = toPixels(film.height)
  if (!width || !height) return { width: width && Math.min(width, 600), height: 'auto' }
  const sizeAt = (boxHeight: number) => ({ width: (width / height) * Math.trunc(boxHeight), height: boxHeight })
  if (height > width) return sizeAt(isMobile ? height / 2 : height)
  if (height > 400 && width > 600) return sizeAt(getMaxHeight(isMobile))
  // the shape keeps the place of a film that is still to come
  return { width: Math.min(width, 600), height: 'auto', aspectRatio: `${width} / ${height}` }
}
