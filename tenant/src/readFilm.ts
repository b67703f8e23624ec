import type { StoredFile } from './data/files.ts'

/** The boxes that an MP4 file is made of, or those inside one of them, behind its head of eight bytes. */
function boxesIn(bytes: Buffer, start = 0) {
  const boxes: { type: string; box: Buffer }[] = []
  for (let place = start; place + 8 <= bytes.length; ) {
    const size = bytes.readUInt32BE(place)
    if (size < 8) break // one that goes on to the end
    boxes.push({ type: bytes.toString('latin1', place + 4, place + 8), box: bytes.subarray(place, place + size) })
    place += size
  }
  return boxes
}
const find = (bytes: Buffer, [type, ...path]: string[], start = 0): Buffer[] =>
  boxesIn(bytes, start)
    .filter((each) => each.type === type)
    .flatMap(({ box }) => (path.length ? find(box, path, 8) : box))

/** In seconds; 0 where the pictures don't all last the same. */
function lengthOf(fragment: Buffer, timescale: number) {
  const [[head], [run]] = [find(fragment, ['traf', 'tfhd'], 8), find(fragment, ['traf', 'trun'], 8)]
  const isEven = head && run && (head.readUInt32BE(8) & 0xb) === 8
  return isEven ? (run.readUInt32BE(12) * head.readUInt32BE(16)) / timescale : 0
}

/** The size of a film in pixels, its length in seconds, and its stream: the fragments of an MP4 file, cut apart. */
export function readFilm(content: Uint8Array) {
  const bytes = Buffer.from(content.buffer, content.byteOffset, content.length)
  const tracks = find(bytes, ['moov', 'trak', 'tkhd']).map((box) => ({
    width: box.readUInt16BE(box.length - 8),
    height: box.readUInt16BE(box.length - 4),
  }))
  const [clock] = find(bytes, ['moov', 'trak', 'mdia', 'mdhd'])
  const timescale = clock?.readUInt32BE(20) ?? 1
  const boxes = boxesIn(bytes)
  const boxesOf = (...types: string[]) => boxes.filter(({ type }) => types.includes(type)).map(({ box }) => box)
  const lengths = boxesOf('moof').map((fragment) => lengthOf(fragment, timescale))

  const stream = new Map<string, StoredFile>()
  if (lengths.length && !lengths.includes(0)) {
    const playlist = [
      '#EXTM3U',
      '#EXT-X-VERSION:7',
      '#EXT-X-PLAYLIST-TYPE:VOD',
      `#EXT-X-TARGETDURATION:${Math.ceil(Math.max(...lengths))}`,
      '#EXT-X-MAP:URI="start.mp4"',
      ...lengths.flatMap((length, place) => [`#EXTINF:${length},`, `${place}.m4s`]),
      '#EXT-X-ENDLIST',
    ]
    stream.set('playlist.m3u8', { type: 'application/vnd.apple.mpegurl', content: playlist.join('\n') })
    stream.set('start.mp4', { type: 'video/mp4', content: Buffer.concat(boxesOf('ftyp', 'moov')) })
    const parts = boxesOf('moof', 'mdat')
    for (const place of lengths.keys())
      stream.set(`${place}.m4s`, { type: 'video/mp4', content: Buffer.concat(parts.slice(2 * place, 2 * place + 2)) })
  }
  const length = lengths.reduce((sum, each) => sum + each, 0) || (clock?.readUInt32BE(24) ?? 0) / timescale
  return { ...tracks.find(({ width }) => width), length, stream }
}
