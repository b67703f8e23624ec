import type { StoredFile } from './data/files.ts'

/** The boxes that an MP4 file is made of, or those inside one of them, behind its head of eight bytes. */
function boxesIn(bytes: Buffer, start = 0) {
  const boxes: { type: string; box: Buffer; place: number; end: number }[] = []
  for (let place = start; place + 8 <= bytes.length; ) {
    const end = place + bytes.readUInt32BE(place)
    if (end < place + 8) break // one that goes on to the end
    boxes.push({ type: bytes.toString('latin1', place + 4, place + 8), box: bytes.subarray(place, end), place, end })
    place = end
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

/** The size of a film in pixels, its length in seconds, and its stream: an MP4 file that is cut at its fragments. */
export function readFilm(bytes: Buffer) {
  const sizes = find(bytes, ['moov', 'trak', 'tkhd']).map((box) => ({
    width: box.readUInt16BE(box.length - 8),
    height: box.readUInt16BE(box.length - 4),
  }))
  const [clock] = find(bytes, ['moov', 'trak', 'mdia', 'mdhd'])
  const timescale = clock?.readUInt32BE(20) ?? 1
  // Each consists of two boxes: what there is, and the pictures.
  const fragments = boxesIn(bytes).flatMap(({ type, box, place }, index, boxes) =>
    type === 'moof' ? { place, end: boxes[index + 1]?.end, length: lengthOf(box, timescale) } : [],
  )

  const stream = new Map<string, StoredFile>()
  if (fragments[0] && fragments.every(({ length }) => length)) {
    const playlist = [
      '#EXTM3U',
      '#EXT-X-VERSION:7',
      '#EXT-X-PLAYLIST-TYPE:VOD',
      `#EXT-X-TARGETDURATION:${Math.ceil(Math.max(...fragments.map(({ length }) => length)))}`,
      '#EXT-X-MAP:URI="start.mp4"',
      ...fragments.flatMap(({ length }, index) => [`#EXTINF:${length},`, `${index}.m4s`]),
      '#EXT-X-ENDLIST',
    ]
    stream.set('playlist.m3u8', { type: 'application/vnd.apple.mpegurl', content: playlist.join('\n') })
    stream.set('start.mp4', { type: 'video/mp4', content: bytes.subarray(0, fragments[0].place) })
    for (const [index, { place, end }] of fragments.entries())
      stream.set(`${index}.m4s`, { type: 'video/mp4', content: bytes.subarray(place, end) })
  }
  const length = fragments.reduce((sum, each) => sum + each.length, 0) || (clock?.readUInt32BE(24) ?? 0) / timescale
  return { ...sizes.find(({ width }) => width), length, stream }
}
