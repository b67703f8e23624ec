import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'

/** The highest box, in px. */
export const getMaxHeight = (isMobile: boolean) => (isMobile ? 220 : 400)

/** Some servers send text. */
const toPixels = (length?: number | string) => Number.parseInt(String(length), 10) || 0

/** How large a film's box wishes to be, in px, by the film's own size. The player in it changes nothing about that. */
export function getBoxSize(film: Pick<VideoProperties, 'width' | 'height'>, isMobile: boolean) {
  const width = toPixels(film.width)
  const height = toPixels(film.height)
  const atHeight = (boxHeight: number) => ({ width: (width / height) * Math.trunc(boxHeight), height: boxHeight })
  if (!width || !height) return { height: getMaxHeight(isMobile) } // as high as most films
  if (height > width) return atHeight(isMobile ? height / 2 : height)
  if (height > 400 && width > 600) return atHeight(getMaxHeight(isMobile))
  return { width: Math.min(width, 600), height: 'auto', aspectRatio: `${width} / ${height}` }
}
