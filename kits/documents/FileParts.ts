import { growingPause } from 'kits/http/growingPause'
import { PDFDataRangeTransport } from 'pdfjs-dist/legacy/build/pdf.mjs'

/** How many bytes are asked for at least. */
export const PART = 2 ** 18

export interface Reading {
  signal: AbortSignal
  /** The file can't be read any more. */
  onRefusal: () => void
}

// biome-ignore lint/style/noRestrictedGlobals: no key goes along
export const fetchFile = (url: string, options?: RequestInit) => fetch(url, options)

const fetchPart = (url: string, begin: number, end: number, signal: AbortSignal) =>
  fetchFile(url, { headers: { range: `bytes=${begin}-${end - 1}` }, signal })

/** The parts of a file that somebody looks at. The library's own way to fetch them never asks again after a lost line. */
class FileParts extends PDFDataRangeTransport {
  constructor(
    private readonly url: string,
    private readonly reading: Reading,
    length: number,
    start: Uint8Array,
  ) {
    super(length, start)
  }

  override async requestDataRange(begin: number, end: number) {
    const { signal, onRefusal } = this.reading
    for (let failures = 0; !signal.aborted; failures++) {
      const response = await fetchPart(this.url, begin, end, signal).catch(() => undefined)
      if (response && response.status !== 206) return onRefusal()
      const part = await response?.arrayBuffer().catch(() => undefined)
      if (signal.aborted) return
      if (part) return this.onDataRange(begin, new Uint8Array(part))
      await new Promise((done) => setTimeout(done, growingPause(failures)))
    }
  }
}

/** Begins to read a file, as the library wants it: in parts, or whole where its server sends no parts. */
export async function readFile(url: string, reading: Reading) {
  const { signal } = reading
  // Some hosts let others' pages read whole files only.
  let response = await fetchPart(url, 0, PART, signal).catch(() => fetchFile(url, { signal }))
  const length = Number(response.headers.get('content-range')?.split('/')[1])
  if (response.status === 206 && !length) response = await fetchFile(url, { signal })
  if (!response.ok) throw Error(`${response.status} ${url}`)
  const data = new Uint8Array(await response.arrayBuffer())
  return length > data.length ? { range: new FileParts(url, reading, length, data) } : { data }
}
