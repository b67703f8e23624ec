/*
 * Builds a ZIP archive in memory: each file adds its header, name and bytes to one list and an
 * entry to the directory, which is written behind the files because its entries point back to
 * where they begin.
 */
import { crc32 } from 'node:zlib'

const numbers = (...fields: [value: number, bytes: 2 | 4][]) => {
  const buffer = Buffer.alloc(fields.reduce((sum, [, bytes]) => sum + bytes, 0))
  let place = 0
  for (const [value, bytes] of fields) place = buffer.writeUIntLE(value, place, bytes)
  return buffer
}

/** An archive that holds the files as they are, without compression. */
export function zipOf(files: { name: string; content: string | Uint8Array }[]) {
  const parts: Buffer[] = []
  const directory: Buffer[] = []
  let offset = 0
  for (const file of files) {
    const [name, content] = [Buffer.from(file.name), Buffer.from(file.content)]
    const { length } = content
    // names in UTF-8, stored, the first day that the format knows
    const facts = numbers([20, 2], [0x800, 2], [0, 2], [0, 2], [0x21, 2], [crc32(content), 4], [length, 4], [length, 4])
    const local = [numbers([0x04034b50, 4]), facts, numbers([name.length, 2], [0, 2]), name, content]
    const entry = numbers([name.length, 2], [0, 2], [0, 2], [0, 2], [0, 2], [0, 4], [offset, 4])
    directory.push(numbers([0x02014b50, 4], [20, 2]), facts, entry, name)
    parts.push(...local)
    // Counts the header and name too, as the next entry needs the place of its own header: a
    // one-letter name with 5 bytes moves it by 4 + 22 + 4 + 1 + 5 = 36.
    offset += Buffer.concat(local).length
  }
  const { length } = Buffer.concat(directory)
  const count = files.length
  const end = numbers([0x06054b50, 4], [0, 2], [0, 2], [count, 2], [count, 2], [length, 4], [offset, 4], [0, 2])
  return Buffer.concat([...parts, ...directory, end])
}
