const highest = 400

interface ImageSize {
  /** In px, before halving. */
  height?: number
  width?: number
  halfDimensions?: boolean
}

/** The height that is kept for an image: in a narrow place it gets lower with the image, if both sizes are known. */
export function imagePlace({ height, width, halfDimensions }: ImageSize) {
  const wanted = Math.min(height || highest, highest) * (halfDimensions ? 0.5 : 1)
  return width && height ? { aspectRatio: `${width} / ${height}`, maxHeight: wanted } : { height: wanted }
}
