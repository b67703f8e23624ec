import { crc32, deflateSync } from 'node:zlib'

const chunk = (type: string, content: Uint8Array) => {
  const body = Buffer.concat([Buffer.from(type), content])
  const number = (value: number) => {
    const bytes = Buffer.alloc(4)
    bytes.writeUInt32BE(value)
    return bytes
  }
  return Buffer.concat([number(content.length), body, number(crc32(body))])
}

/** The open sea in the evening, as PNG: clients preview no drawings among files. */
export function photo(width: number, height: number) {
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  header.set([8, 2], 8) // eight bits each of red, green and blue
  const rows = Array.from({ length: height }, (_, y) => {
    const depth = y / height
    const color = depth < 0.6 ? [240 - 90 * depth, 190 - 60 * depth, 150 + 60 * depth] : [40, 120 - 60 * depth, 130]
    return Buffer.from([0, ...Array.from({ length: width }, () => color).flat()])
  })
  const signature = Buffer.from('\x89PNG\r\n\x1a\n', 'latin1')
  const data = deflateSync(Buffer.concat(rows))
  return Buffer.concat([signature, chunk('IHDR', header), chunk('IDAT', data), chunk('IEND', Buffer.alloc(0))])
}
