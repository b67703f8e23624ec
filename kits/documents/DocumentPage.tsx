import { useFailureText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { PageLinks } from './PageLinks'
import { PageSheet } from './PageSheet'
import { Lines, Paper, Place } from './Paper'
import { pageOfDocument } from './pageOfDocument'

const Count = styled('span')(({ theme }) => ({
  display: 'block',
  paddingTop: '0.25rem',
  color: theme.color.neutral[500],
  fontSize: '0.75rem',
  lineHeight: '1rem',
  textAlign: 'center',
}))

/** In px for each point of the paper: as large as on paper, and somewhat larger where there is room. */
const LARGEST = (1.25 * 96) / 72

interface DocumentPageProps {
  file: PDFDocumentProxy
  /** Most others are as large. */
  firstPage: PDFPageProxy
  number: number
  /** It is the first to be seen. */
  isWanted: boolean
  /** Stands in the place of a page that can't be read. */
  fallback: ReactNode
}

const scrollTo = (page: HTMLElement) => page.offsetParent!.scrollTo({ top: page.offsetTop })

/** A page of a document, drawn while it is in view or close to it. */
export function DocumentPage({ file, firstPage, number, isWanted, fallback }: DocumentPageProps) {
  const place = useRef<HTMLSpanElement>(null)
  const [isClose, setIsClose] = useState(false)
  const [page, setPage] = useState<PDFPageProxy>()
  const [hasFailed, setHasFailed] = useState(false)
  const count = useFailureText()(pageOfDocument(number, file.numPages))

  useEffect(() => {
    const watch = new IntersectionObserver((reports) => setIsClose(reports.at(-1)!.isIntersecting), {
      root: place.current!.offsetParent,
      rootMargin: '100% 0%',
    })
    watch.observe(place.current!)
    return () => watch.disconnect()
  }, [])

  useEffect(() => {
    if (isWanted) scrollTo(place.current!)
  }, [isWanted])

  useEffect(() => {
    if (!isClose) return
    let isGone = false
    const fail = () => {
      if (!isGone) setHasFailed(true)
    }
    file.getPage(number).then(setPage, fail)
    return () => {
      isGone = true
    }
  }, [isClose, file, number])

  const showPage = (wanted: number) => {
    const target = place.current!.parentElement!.children[wanted - 1] as HTMLElement
    scrollTo(target)
    target.focus({ preventScroll: true })
  }

  const { width, height } = (page ?? firstPage).getViewport({ scale: 1 })
  return (
    <Place ref={place} role="group" aria-label={count} tabIndex={-1}>
      {hasFailed ? (
        fallback
      ) : (
        <Paper style={{ width: width * LARGEST, aspectRatio: `${width} / ${height}` }}>
          {isClose && <Lines />}
          {page && isClose && <PageSheet page={page} onFailure={() => setHasFailed(true)} />}
          {/* They stay: one of them may have the focus. */}
          {page && <PageLinks file={file} page={page} showPage={showPage} />}
        </Paper>
      )}
      {file.numPages > 1 && <Count aria-hidden>{count}</Count>}
    </Place>
  )
}
