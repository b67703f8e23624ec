import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useRootContext } from '~/Root/RootContext'
import { usePageScale } from './usePageScale'

const Container = styled('div')({ width: '100%', overflow: 'hidden' })
const PageBox = styled('div')({ overflow: 'hidden', transformOrigin: 'top left', transition: 'opacity 0.3s' })
const Frame = styled('iframe')({ display: 'block', width: '100%', height: '100%', margin: 0, border: 0 })

const isLength = (value: unknown) => Number.isFinite(value) && Number(value) > 0

/**
 * Runs stored HTML as a page of its own. The page comes from the tenant's server, asks for the HTML and tells its size; it
 * is shown scaled to the width that there is. Without `allow-same-origin` it can't reach the client or its session.
 */
export default function IframeContent({ textContent }: { textContent: string }) {
  const { domain_name, vapp_id } = useAppSettings()
  const isVisitor = useRootContext()?.isLoggedIn === false
  const { loading, data: user } = useUser({ skip: isVisitor })
  const title = useTranslate({ id: 'embedded_page', defaultText: 'Embedded page' })

  const container = useRef<HTMLDivElement>(null)
  const frame = useRef<HTMLIFrameElement>(null)
  const [sentId] = useState(() => crypto.randomUUID())
  const { iframeDimensions, iframeRatio, takeSize } = usePageScale(container)
  const loaded = iframeDimensions.width > 0
  const iframeContainerHeight = loaded ? iframeDimensions.height * iframeRatio : '100%'

  const scheme = /^https?:$/.test(location.protocol) ? location.protocol : 'https:'
  const address = `${scheme}//${domain_name}/${vapp_id}/views/iframe/${sentId}`

  const handleIframeContentMessage = useEffectEvent(({ source, origin, data }: MessageEvent) => {
    const page = frame.current?.contentWindow
    if (!page || source !== page || data?.id !== sentId) return
    if (origin !== 'null' && origin !== new URL(address).origin) return
    const { action, width, height } = data
    // A sandboxed page has no origin that could be addressed.
    if (action === 'ready') page.postMessage({ content: textContent, name: user?.displayName, id: sentId }, '*')
    if (action === 'size' && isLength(width) && isLength(height)) takeSize({ width, height })
  })
  useEffect(() => {
    const handleMessage = (event: MessageEvent) => handleIframeContentMessage(event)
    window.addEventListener('message', handleMessage)
    return () => window.removeEventListener('message', handleMessage)
  }, [])

  const pageSize = loaded && iframeRatio !== 1 ? iframeDimensions : { width: '100%', height: '100%' }
  return (
    <Container ref={container} style={{ height: iframeContainerHeight }}>
      <PageBox style={{ ...pageSize, transform: `scale(${iframeRatio})`, opacity: loaded ? 1 : 0 }}>
        {/* The page asks only once: it comes when the member's name is known. */}
        {(user || !loading) && (
          <Frame
            ref={frame}
            src={address}
            title={title}
            sandbox="allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox"
            scrolling="no"
          />
        )}
      </PageBox>
    </Container>
  )
}
