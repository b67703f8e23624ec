import { debounce } from 'es-toolkit'
import { parseContentAddress } from 'kits/content/links/contentAddress'
import { useLatest } from 'kits/react-tools/useLatest'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'

const Frame = styled('iframe')({ display: 'block', width: '100%', height: 0, border: 0, borderRadius: 6 })

/** How long a window may be on its way to another width, in ms. */
const PAUSE = 200

/** As high as what the page holds. Parts that are as high as the window would else grow with the frame, for ever. */
function adjustHeight(frame: HTMLIFrameElement) {
  const page = frame.contentDocument
  const place = frame.parentElement
  if (!page?.body || !place) return
  place.style.height = `${place.offsetHeight}px` // what is scrolled stays where it is meanwhile
  frame.style.height = '0'
  const { documentElement: root, body } = page
  root.style.overflowY = 'hidden'
  // The first of them knows the margins around the content, the second what is higher than a page that fills its window.
  const height = Math.max(root.offsetHeight, body.scrollHeight)
  const scrollbar = frame.contentWindow!.innerHeight - root.clientHeight
  frame.style.height = `${height + scrollbar}px`
  place.style.height = ''
}

interface PageFrameProps {
  title: string
  html: string
  /** Gets what a link of the page leads to. */
  openLink: (address: string) => void
  onLoad?: () => void
}

/** Shows a page of HTML at its full height, without running anything in it. */
export function PageFrame({ title, html, openLink, onLoad }: PageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const latestOpenLink = useLatest(openLink)

  const handleLoad = () => {
    const page = frame.current?.contentDocument
    if (!page) return
    adjustHeight(frame.current!)
    // Where browsers run no handlers in such a page, its links open windows.
    for (const link of page.links) link.target = '_blank'
    page.addEventListener('click', (event) => {
      const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]')
      if (!link || event.ctrlKey || event.metaKey || event.shiftKey) return
      event.preventDefault()
      if (parseContentAddress(link.href)) latestOpenLink.current(link.href)
    })
    onLoad?.()
  }

  useEffect(() => {
    const element = frame.current!
    let width = element.offsetWidth
    const adjust = debounce(() => adjustHeight(element), PAUSE)
    const watch = new ResizeObserver(() => {
      if (element.offsetWidth === width) return
      width = element.offsetWidth
      adjust()
    })
    watch.observe(element)
    return () => {
      adjust.cancel()
      watch.disconnect()
    }
  }, [])
  return (
    <div>
      <Frame
        ref={frame}
        title={title}
        sandbox="allow-same-origin allow-popups allow-popups-to-escape-sandbox"
        srcDoc={html}
        onLoad={handleLoad}
      />
    </div>
  )
}
