import { GlobalWorkerOptions, getDocument, VerbosityLevel, version } from 'pdfjs-dist/legacy/build/pdf.mjs'

const { DEV } = import.meta.env
const files = DEV ? '/node_modules/pdfjs-dist/' : `/pdfjs-${version}/`
GlobalWorkerOptions.workerSrc = files + (DEV ? 'legacy/build/pdf.worker.min.mjs' : 'worker.js')

/** Begins to read a document. It gets what a picture would: the cookies of its own host, and no session headers. */
export const openDocument = (url: string) =>
  getDocument({
    url,
    cMapUrl: `${files}cmaps/`,
    iccUrl: `${files}iccs/`,
    standardFontDataUrl: `${files}standard_fonts/`,
    wasmUrl: `${files}wasm/`,
    verbosity: VerbosityLevel.ERRORS,
  })
