/*
 * Opens a PDF by its address and lists its pages, with a skeleton until the file and its first
 * page are there. The first page goes to each `DocumentPage`, which takes its size until its own
 * page is read.
 */
import { useLatest } from 'kits/react-tools/useLatest'
import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs'
import { type ReactNode, useEffect, useState } from 'react'
import { DocumentPage } from './DocumentPage'
import { openDocument } from './openDocument'
import { PaperSkeleton } from './Paper'

/** Each has an element, and a file of 1 kB can claim millions. */
const MOST_PAGES = 5000

interface DocumentPagesProps {
  url: string
  fallback: ReactNode
  onFailure: () => void
}

/** The pages of a document, below one another. */
export default function DocumentPages({ url, fallback, onFailure }: DocumentPagesProps) {
  const [opened, setOpened] = useState<{ file: PDFDocumentProxy; firstPage: PDFPageProxy }>()
  const latestOnFailure = useLatest(onFailure)

  useEffect(() => {
    const ending = new AbortController()
    const fail = () => {
      // After an unmount or a new address the abort may itself make the opening fail, which is no
      // failure to report.
      if (!ending.signal.aborted) latestOnFailure.current()
    }
    const open = async () => {
      const file = await openDocument(url, { signal: ending.signal, onRefusal: fail })
      if (file.numPages > MOST_PAGES) return fail()
      // Read before anything is drawn, so a file whose first page fails counts as unreadable.
      const firstPage = await file.getPage(1)
      if (!ending.signal.aborted) setOpened({ file, firstPage })
    }
    open().catch(fail)
    return () => ending.abort()
  }, [url, latestOnFailure])

  if (!opened) return <PaperSkeleton />
  // `#page=3` gives 3. Without a match it is NaN, which equals no number, so no page scrolls.
  const wanted = Number(/[#&]page=(\d+)/.exec(url)?.[1])
  return Array.from({ length: opened.file.numPages }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: pages keep their order
    <DocumentPage key={index} {...opened} number={index + 1} isWanted={index + 1 === wanted} fallback={fallback} />
  ))
}
