import { useLatest } from 'kits/react-tools/useLatest'
import { screenOnly, styled } from 'kits/settings-theme/themeIndex'
import { type PDFPageProxy, RenderingCancelledException, TextLayer } from 'pdfjs-dist/legacy/build/pdf.mjs'
import { useEffect, useRef, useState, useSyncExternalStore } from 'react'

const Sheet = styled('span')({ position: 'absolute', inset: 0, '& canvas': { display: 'block', width: '100%' } })

/** The words of a page, unseen above their picture: to be selected and read aloud. The library sets the variables. */
const Words = styled('span')({
  ...screenOnly, // prints of a dark page make all words black
  '--scale-round-x': '1px',
  '--scale-round-y': '1px',
  // whatever the text around it looks like
  font: 'normal 1px / 1 sans-serif',
  letterSpacing: 'normal',
  wordSpacing: 'normal',
  textAlign: 'initial',
  textIndent: 0,
  textTransform: 'none',
  textSizeAdjust: 'none',
  forcedColorAdjust: 'none',
  '& > span': { position: 'absolute', inset: 0, overflow: 'clip', transformOrigin: '0 0' },
  '& > [data-main-rotation="90"]': { transform: 'rotate(90deg) translateY(-100%)' },
  '& > [data-main-rotation="180"]': { transform: 'rotate(180deg) translate(-100%, -100%)' },
  '& > [data-main-rotation="270"]': { transform: 'rotate(270deg) translateX(-100%)' },
  '& > span > *': {
    position: 'absolute',
    color: 'transparent',
    fontSize: 'calc(var(--total-scale-factor) * var(--min-font-size) * var(--font-height))',
    whiteSpace: 'pre',
    cursor: 'text',
    transform: 'rotate(var(--rotate, 0deg)) scaleX(var(--scale-x, 1)) scale(calc(1 / var(--min-font-size)))',
    transformOrigin: '0 0',
  },
  '& ::selection': { color: 'transparent', background: 'rgb(0 90 255 / 0.25)' },
})

/** Browsers on phones draw nothing larger, in pixels. */
const LARGEST_CANVAS = 2 ** 24

const watchDensity = (onChange: () => void) => {
  window.addEventListener('resize', onChange) // also sent when the page is zoomed
  return () => window.removeEventListener('resize', onChange)
}

interface PageSheetProps {
  page: PDFPageProxy
  onFailure: () => void
}

/** What is printed on a page, as wide as the paper and as sharp as the screen. */
export function PageSheet({ page, onFailure }: PageSheetProps) {
  const sheet = useRef<HTMLSpanElement>(null)
  const words = useRef<HTMLSpanElement>(null)
  const [width, setWidth] = useState(0)
  const density = useSyncExternalStore(watchDensity, () => devicePixelRatio)
  const latestOnFailure = useLatest(onFailure)

  useEffect(() => {
    const place = sheet.current!
    const watch = new ResizeObserver(([entry]) => setWidth(entry!.contentRect.width))
    watch.observe(place)
    return () => {
      watch.disconnect()
      // Safari has room for few pictures, and clears up late.
      for (const canvas of place.querySelectorAll('canvas')) canvas.width = 0
    }
  }, [])

  useEffect(() => {
    if (!width) return
    const size = page.getViewport({ scale: 1 })
    const scale = Math.min((width * density) / size.width, Math.sqrt(LARGEST_CANVAS / (size.width * size.height)))
    const viewport = page.getViewport({ scale })
    const canvas = document.createElement('canvas')
    canvas.width = Math.floor(viewport.width)
    canvas.height = Math.floor(viewport.height)
    const task = page.render({ canvas, viewport })
    task.promise.then(
      () => sheet.current?.replaceChildren(canvas), // until then the picture of another size stays
      (error) => {
        if (!(error instanceof RenderingCancelledException)) latestOnFailure.current()
      },
    )
    return () => task.cancel()
  }, [page, width, density, latestOnFailure])

  useEffect(() => {
    const place = words.current!
    const container = document.createElement('span')
    const layer = new TextLayer({
      textContentSource: page.streamTextContent(),
      container,
      viewport: page.getViewport({ scale: 1 }),
    })
    layer.render().then(
      () => place.replaceChildren(container), // not before: each word is measured, and would have the page laid out
      () => {}, // the picture is there all the same
    )
    return () => {
      layer.cancel()
      page.cleanup()
    }
  }, [page])

  const { width: fullWidth } = page.getViewport({ scale: 1 })
  return (
    <>
      <Sheet ref={sheet} aria-hidden />
      <Words ref={words} style={{ '--total-scale-factor': (width * page.userUnit) / fullWidth } as object} />
    </>
  )
}
