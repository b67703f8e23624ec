/** The part of a JPEG that begins with the sides of its picture; tables have marks between those of its kinds. */
const isFrame = (mark: number) => mark >= 0xc0 && mark <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(mark)

/** What a phone that is held upright notes with its photos, which it stores lying; either end of a number may come first. */
const turned = /^45786966.*(0112000300000001000[5-8]|12010300010000000[5-8]00)/

function jpegDimensions(bytes: Buffer) {
  let isTurned = false
  for (let at = 2; at + 9 <= bytes.length && bytes[at] === 0xff; at += 2 + bytes.readUInt16BE(at + 2)) {
    const [height, width] = [bytes.readUInt16BE(at + 5), bytes.readUInt16BE(at + 7)]
    if (isFrame(bytes[at + 1]!)) return isTurned ? { width: height, height: width } : { width, height }
    isTurned ||= turned.test(bytes.toString('hex', at + 4, at + 2 + bytes.readUInt16BE(at + 2)))
  }
  return {}
}

/** How big an image is in its own pixels, where that is easily read: PNG, JPEG and SVG. */
export function dimensionsOf(content: string | Uint8Array) {
  const bytes = Buffer.from(content)
  if (bytes.subarray(1, 4).toString() === 'PNG')
    return { width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20) }
  if (bytes.subarray(0, 2).toString('hex') === 'ffd8') return jpegDimensions(bytes)
  const [tag = ''] = /<svg\b[^>]*>/.exec(bytes.toString()) ?? []
  const [width, height] = ['width', 'height'].map((side) => Number(new RegExp(`\\s${side}="([\\d.]+)`).exec(tag)?.[1]))
  return width && height ? { width, height } : {}
}
