import { GlobalWorkerOptions, getDocument, VerbosityLevel, version } from 'pdfjs-dist/legacy/build/pdf.mjs'
import { fetchFile, PART, type Reading, readFile } from './FileParts'

// As `plugin.ts` lays them; the development server has them where they are installed.
const files = import.meta.env.DEV ? '/node_modules/pdfjs-dist/' : `/assets/pdfjs-${version}/`
GlobalWorkerOptions.workerSrc = files + (import.meta.env.DEV ? 'legacy/build/pdf.worker.min.mjs' : 'worker.js')

let worker: Promise<void> | undefined

/** Has the browser keep the library's worker. Where that doesn't come once, the library never asks for it again. */
async function fetchWorker() {
  const response = await fetchFile(GlobalWorkerOptions.workerSrc)
  if (!response.ok) throw Error(`${response.status} ${response.url}`)
  await response.arrayBuffer()
}

/**
 * Opens a document until the signal ends it. It is read as a picture would be: with the cookies of its own host, and no
 * session headers.
 */
export async function openDocument(url: string, reading: Reading) {
  const { signal } = reading
  worker ??= fetchWorker().catch((error) => {
    worker = undefined
    throw error
  })
  const [file] = await Promise.all([readFile(url, reading), worker])
  signal.throwIfAborted()
  const task = getDocument({
    ...file,
    rangeChunkSize: PART,
    disableStream: true, // has it fetch the rest meanwhile: the address may not hold for long
    cMapUrl: `${files}cmaps/`,
    iccUrl: `${files}iccs/`,
    useSystemFonts: false, // few devices have the usual ones, and others' letters run into each other
    standardFontDataUrl: `${files}standard_fonts/`,
    wasmUrl: `${files}wasm/`,
    verbosity: VerbosityLevel.ERRORS,
  })
  signal.addEventListener('abort', () => task.destroy())
  return task.promise
}
