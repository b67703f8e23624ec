import { outsideLink } from 'kits/content/links/outsideLink'
import { useFailureText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs'
import { type CSSProperties, useEffect, useState } from 'react'
import { pageOfDocument } from './pageOfDocument'

const place = { position: 'absolute', cursor: 'pointer' } as const
const OutsideLink = styled('a')(place)
const PageLink = styled('button')({ ...place, padding: 0, border: 0, background: 'none' })

/** As the library reads it from the document. It lets no address through that runs a script. */
interface StoredLink {
  id: string
  subtype: string
  rect: number[]
  url?: string
  dest?: string | unknown[]
  /** The words that lie below it. */
  overlaidText?: string
}

interface Link extends Pick<StoredLink, 'id' | 'url'> {
  text: string
  /** The number of the page that it leads to, where it has no address. */
  target?: number
  style: CSSProperties
}

/** The number of the page that a link within the document means. */
async function findTarget(file: PDFDocumentProxy, dest: StoredLink['dest']) {
  const [page] = (typeof dest === 'string' ? await file.getDestination(dest) : dest) ?? []
  if (typeof page === 'number') return page + 1
  return page ? (await file.getPageIndex(page as Parameters<typeof file.getPageIndex>[0])) + 1 : undefined
}

async function readLinks(file: PDFDocumentProxy, page: PDFPageProxy): Promise<Link[]> {
  const viewport = page.getViewport({ scale: 1 })
  const annotations: StoredLink[] = await page.getAnnotations()
  const stored = annotations.filter(({ subtype }) => subtype === 'Link')
  const links = stored.map(async ({ id, rect, url, dest, overlaidText }) => {
    const target = url ? undefined : await findTarget(file, dest).catch(() => undefined)
    if (!url && !target) return []
    const [left, top, right, bottom] = rect as [number, number, number, number]
    const [x, y] = viewport.convertToViewportPoint(left, top) as [number, number]
    const [otherX, otherY] = viewport.convertToViewportPoint(right, bottom) as [number, number]
    const style = {
      left: `${(100 * Math.min(x, otherX)) / viewport.width}%`,
      top: `${(100 * Math.min(y, otherY)) / viewport.height}%`,
      width: `${(100 * Math.abs(x - otherX)) / viewport.width}%`,
      height: `${(100 * Math.abs(y - otherY)) / viewport.height}%`,
    }
    return { id, url, target, style, text: overlaidText?.trim() ?? '' }
  })
  return (await Promise.all(links)).flat()
}

interface PageLinksProps {
  file: PDFDocumentProxy
  page: PDFPageProxy
  showPage: (number: number) => void
}

/** The links of a page, over the words that they stand on. */
export function PageLinks({ file, page, showPage }: PageLinksProps) {
  const [links, setLinks] = useState<Link[]>([])
  const say = useFailureText()
  useEffect(() => {
    let isGone = false
    readLinks(file, page).then(
      (read) => {
        if (!isGone) setLinks(read)
      },
      () => {}, // the page can be read without
    )
    return () => {
      isGone = true
    }
  }, [file, page])
  return links.map(({ id, url, target, text, style }) =>
    target ? (
      <PageLink
        key={id}
        type="button"
        role="link"
        aria-label={text || say(pageOfDocument(target, file.numPages))}
        style={style}
        onClick={() => showPage(target)}
      />
    ) : (
      <OutsideLink key={id} {...outsideLink(url)} aria-label={text || url} title={url} style={style} />
    ),
  )
}
