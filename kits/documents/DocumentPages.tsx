import { useLatest } from 'kits/react-tools/useLatest'
import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs'
import { type ReactNode, useEffect, useState } from 'react'
import { DocumentPage } from './DocumentPage'
import { openDocument } from './openDocument'
import { PaperSkeleton } from './Paper'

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
    const task = openDocument(url)
    const open = async () => {
      const file = await task.promise
      const firstPage = await file.getPage(1)
      if (!task.destroyed) setOpened({ file, firstPage })
    }
    open().catch(() => {
      if (!task.destroyed) latestOnFailure.current()
    })
    return () => void task.destroy()
  }, [url, latestOnFailure])

  if (!opened) return <PaperSkeleton />
  return Array.from({ length: opened.file.numPages }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: pages keep their order
    <DocumentPage key={index} {...opened} number={index + 1} fallback={fallback} />
  ))
}
