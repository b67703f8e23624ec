/** How big an image is in its own pixels, where that is easily read: PNG and SVG. */
export function dimensionsOf(content: string | Uint8Array) {
  const bytes = Buffer.from(content)
  if (bytes.subarray(1, 4).toString() === 'PNG')
    return { width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20) }
  const [tag = ''] = /<svg\b[^>]*>/.exec(bytes.toString()) ?? []
  const [width, height] = ['width', 'height'].map((side) => Number(new RegExp(`\\s${side}="([\\d.]+)`).exec(tag)?.[1]))
  return width && height ? { width, height } : {}
}
