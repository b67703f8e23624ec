/*
 * Runs the part reader against a scripted `fetch`, with a bare class in place of the library's
 * transport, to tell a lost connection from a refusing status.
 */
import { expect, it, vi } from 'vitest'
import { PART, readFile } from './FileParts'

vi.mock('pdfjs-dist/legacy/build/pdf.mjs', () => ({
  PDFDataRangeTransport: class {
    onDataRange() {}
  },
}))

it('asks again for a part that a lost line has cost, but not for one that is refused', async () => {
  // Three bytes more than one part, so `readFile` returns a `range`. The tail holds 100, 101, 102,
  // unlike the start's 0, 1, 2, so a wrong offset would show.
  const file = Uint8Array.from({ length: PART + 3 }, (_, at) => at % 251)
  // Used up in order: the first part, a failed try and its repeat, then the refusal.
  const line: (string | number)[] = [206, 'lost', 206, 403]
  vi.stubGlobal('fetch', async (_: string, { headers }: { headers: { range: string } }) => {
    const status = line.shift()!
    if (typeof status === 'string') throw new TypeError(status)
    const [begin, end] = headers.range.match(/\d+/g)!.map(Number) as [number, number]
    const range = { 'content-range': `bytes ${begin}-${end}/${file.length}` }
    return new Response(file.slice(begin, end + 1), { status, headers: range })
  })
  const onRefusal = vi.fn()
  const { range } = await readFile('/plan.pdf', { signal: new AbortController().signal, onRefusal })
  const take = vi.spyOn(range!, 'onDataRange').mockReturnValue()
  await range!.requestDataRange(PART, file.length)
  expect(take).toHaveBeenCalledExactlyOnceWith(PART, file.slice(PART))
  expect(onRefusal).not.toHaveBeenCalled()
  await range!.requestDataRange(PART, file.length)
  expect(onRefusal).toHaveBeenCalledOnce()
})
