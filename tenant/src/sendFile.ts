import type { IncomingMessage, ServerResponse } from 'node:http'
import type { StoredFile } from './data/files.ts'

/** Answers with a file, or with the part of it that players ask for: without that they can't seek. */
export function sendFile({ headers }: IncomingMessage, res: ServerResponse, file: StoredFile, more?: object) {
  const content = Buffer.from(file.content)
  const [range, first, last] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? []
  const start = Number(first ?? 0)
  const part = content.subarray(start, last ? Number(last) + 1 : undefined)
  if (range && !part.length) return void res.writeHead(416, { 'content-range': `bytes */${content.length}` }).end()
  res.writeHead(range ? 206 : 200, {
    'content-type': file.type,
    'content-length': part.length,
    'accept-ranges': 'bytes',
    ...(range && { 'content-range': `bytes ${start}-${start + part.length - 1}/${content.length}` }),
    ...more,
  })
  res.end(part)
}
