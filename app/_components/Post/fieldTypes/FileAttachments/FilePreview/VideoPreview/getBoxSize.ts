import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'

/** Some servers send text. */
const toPixels = (length?: number | string) => Number.parseInt(String(length), 10) || 0

/**
 * How large a film's box is where there is room, in px, by the film's own size; one of unknown size is taken for a usual one.
 * In a narrower place the box of a wide film keeps its shape.
 */
export function getBoxSize(film: Pick<VideoProperties, 'width' | 'height'>, isMobile: boolean) {
  const maxHeight = isMobile ? 220 : 400
  let [width, height] = [toPixels(film.width), toPixels(film.height)]
  if (!width || !height) [width, height] = [1920, 1080]
  if (height > width) {
    const boxHeight = isMobile ? Math.trunc(height / 2) : height
    return { width: (width / height) * boxHeight, height: Math.min(boxHeight, maxHeight) }
  }
  const isLarge = height > 400 && width > 600
  return {
    width: isLarge ? (width / height) * maxHeight : Math.min(width, 600),
    maxHeight,
    aspectRatio: width / height,
  }
}
