import { debounce } from 'es-toolkit'
import { isForBrowser, parseContentAddress } from 'kits/content/links/contentAddress'
import { opensApart } from 'kits/content/links/linkParts'
import { useLatest } from 'kits/react-tools/useLatest'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useRef } from 'react'

const Frame = styled('iframe')({ display: 'block', width: '100%', height: 0, border: 0, borderRadius: 6 })

/** How long a window may be on its way to another width, in ms. */
const PAUSE = 200

/** As high as what the page holds. Parts that are as high as the window would else grow with the frame, for ever. */
function adjustHeight(frame: HTMLIFrameElement) {
  const page = frame.contentDocument
  const place = frame.parentElement
  if (!page?.body || !place) return
  const view = page.scrollingElement ?? page.documentElement
  place.style.height = `${place.offsetHeight}px` // what is scrolled stays where it is meanwhile
  page.documentElement.style.overflowY = 'hidden'
  frame.style.height = '0'
  const height = Math.max(view.scrollHeight, page.body.scrollHeight) // either may be the one that would scroll
  frame.style.height = `${height}px`
  // below a page that is too wide stands a scrollbar
  frame.style.height = `${2 * height - view.clientHeight}px`
  place.style.height = ''
  // What such parts push out of the frame is scrolled to. Beneath the last words there may be nothing but a padding.
  const isBelow = (part: Element) => !part.childElementCount && part.getBoundingClientRect().bottom > height + 1
  if ([...page.body.querySelectorAll('*')].some(isBelow)) page.documentElement.style.overflowY = 'auto'
}

/** Links to a place on the page itself scroll, and mail and phone numbers are for the browser. All others are ours. */
function followLink(event: MouseEvent, openLink: (address: string) => void) {
  const link = (event.target as Element).closest<HTMLAnchorElement | HTMLAreaElement>('a[href], area[href]')
  if (!link || opensApart(event)) return
  const address = parseContentAddress(link.href)
  if (address && isForBrowser(address)) return
  event.preventDefault()
  const [, place] = /^#(.*)/.exec(link.getAttribute('href')!) ?? []
  const page = link.ownerDocument
  if (place !== undefined) (page.getElementById(place) ?? page.getElementsByName(place)[0])?.scrollIntoView()
  else if (address) openLink(link.href)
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
  const shownPage = useRef<Document>(undefined)

  const showPage = () => {
    const element = frame.current
    const page = element?.contentDocument
    if (!page) return
    const adjust = () => adjustHeight(element)
    adjust()
    if (shownPage.current === page) return
    shownPage.current = page
    // Some pictures load when they come into view, and what is folded opens.
    for (const event of ['load', 'toggle']) page.addEventListener(event, adjust, true)
    // Where browsers run no handlers in such a page, its links open windows.
    for (const link of page.links) if (!isForBrowser(link)) link.target = '_blank'
    page.addEventListener('click', (event) => followLink(event, latestOpenLink.current))
    onLoad?.()
  }
  const showWithoutPictures = useEffectEvent(() => {
    const page = frame.current?.contentDocument
    if (page?.readyState === 'interactive' && page !== shownPage.current) showPage()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each text is another page
  useEffect(() => {
    // The browser tells only once all pictures are there, and some are slow.
    const timer = setInterval(showWithoutPictures, PAUSE)
    const stop = () => clearInterval(timer)
    frame.current?.addEventListener('load', stop, { once: true })
    return stop
  }, [html])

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
        onLoad={showPage}
      />
    </div>
  )
}
