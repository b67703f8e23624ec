import { openContentLink } from 'kits/content/links/contentAddress'
import { type SyntheticEvent, useState } from 'react'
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
  const [height, setHeight] = useState('0')

  const handleLoad = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    const page = currentTarget.contentDocument
    if (!page) return
    // The first of them knows the margins around the content, the second what is higher than a page that fills its window.
    const measure = () => setHeight(`${Math.max(page.documentElement.offsetHeight, page.body.scrollHeight)}px`)
    measure()
    page.defaultView?.addEventListener('resize', measure)
    page.addEventListener('click', openLink)
  }
  return (
    <iframe
      title={title}
      sandbox="allow-same-origin"
      srcDoc={html}
      onLoad={handleLoad}
      style={{ display: 'block', width: '100%', height, border: 'none', borderRadius: 6 }}
    />
  )
}
