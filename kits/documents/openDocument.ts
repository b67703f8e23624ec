import { GlobalWorkerOptions, getDocument, VerbosityLevel, version } from 'pdfjs-dist/legacy/build/pdf.mjs'

// As `plugin.ts` lays them; the development server has them where they are installed.
const files = import.meta.env.DEV ? '/node_modules/pdfjs-dist/' : `/assets/pdfjs-${version}/`
GlobalWorkerOptions.workerSrc = files + (import.meta.env.DEV ? 'legacy/build/pdf.worker.min.mjs' : 'worker.js')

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
