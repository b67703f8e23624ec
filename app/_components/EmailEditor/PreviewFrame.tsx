import { openContentLink } from 'kits/content/links/contentAddress'
import type { SyntheticEvent } from 'react'
import { useTranslate } from '~/_translate/useTranslate'

/** Links lead out of the preview instead of replacing it. */
function openLink(event: MouseEvent) {
  const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]')
  if (!link) return
  event.preventDefault()
  openContentLink(link.href)
}

/** Shows a page of HTML at its full height, without running anything in it. */
export function PreviewFrame({ html }: { html: string }) {
  const title = useTranslate({ id: 'preview_mode', defaultText: 'Preview' })

  const handleLoad = ({ currentTarget: frame }: SyntheticEvent<HTMLIFrameElement>) => {
    const page = frame.contentDocument
    if (!page) return
    const adjust = () => {
      frame.style.height = '0' // else parts that are as high as the window would make it grow, and grow with it, for ever
      // The first of them knows the margins around the content, the second what is higher than a page that fills its window.
      frame.style.height = `${Math.max(page.documentElement.offsetHeight, page.body.scrollHeight)}px`
    }
    adjust()
    page.defaultView?.addEventListener('resize', adjust)
    page.addEventListener('click', openLink)
  }
  return (
    <iframe
      title={title}
      sandbox="allow-same-origin"
      srcDoc={html}
      onLoad={handleLoad}
      style={{ display: 'block', width: '100%', height: 0, border: 'none', borderRadius: 6 }}
    />
  )
}
