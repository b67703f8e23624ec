/*
 * Shows an outside page in a frame, with a spinner until it is there. A plain link gives the frame
 * its address as `src`, while a sign-on leaves `src` unset and has `openSSOLink` fill the frame by
 * its name. The word that a delayed redirect is coming is passed on from the window to the framed
 * page.
 */
import { ConnectedFrame } from 'kits/connected-pages/ConnectedFrame'
import { LINK_FRAME } from 'kits/connected-pages/ownNames'
import { Loader } from 'kits/loaders/loaderIndex'
import { useHistory } from 'kits/router/AppRouter'
import { styled } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useRef, useState } from 'react'
import { openSSOLink } from '~/_views/PluginManager/MenuLinkPlugins/pluginLinkUtils'
import { routes } from '../routes'
import { NO_ACCESS, useOpening } from './useOpening'
import type { PluginLink } from './usePluginLink'

/** Below the spinner: the frame must be there from the start, since the sign-on fills it. */
const StyledIFrame = styled(ConnectedFrame)({ position: 'absolute', zIndex: -1, top: 0, left: 0 })

/** The outside page in place of a screen. */
export function WidePage({ link }: { link: PluginLink }) {
  const { address, isSSOLink, submitType, title } = link
  const frame = useRef<HTMLIFrameElement>(null)
  const [isLoading, setIsLoading] = useState(true)
  // Only a sign-on posts. Without one such a frame stays empty, and there is nothing to wait for.
  const isEmpty = submitType === 'POST' && !isSSOLink
  const history = useHistory()
  const { enqueueError } = useErrorSnackbar()

  useOpening(link, async () => {
    if (!isSSOLink) return
    // Held in a variable because React empties the ref on unmounting, while the answer may come
    // later and must ask about this very frame.
    const opened = frame.current
    const isStillWanted = () => Boolean(opened?.isConnected)
    try {
      await openSSOLink({ target: LINK_FRAME, src: address, submitType, isStillWanted })
      // A sign-on ends the spinner here and not on the load event, which a frame that is still
      // empty can fire too.
      if (isStillWanted()) setIsLoading(false)
    } catch {
      if (!isStillWanted()) return
      // Replacing the entry keeps "back" from leading to the refused link again.
      history.replace(routes.home)
      enqueueError(NO_ACCESS)
    }
  })

  useEffect(() => {
    const passOn = ({ source, data }: MessageEvent) => {
      if (source !== window || data !== 'delayed-route-redirect') return
      frame.current?.contentWindow?.postMessage('widePluginViewClosing', '*')
    }
    window.addEventListener('message', passOn)
    return () => window.removeEventListener('message', passOn)
  }, [])

  return (
    <>
      {isLoading && !isEmpty && <Loader size={100} />}
      <StyledIFrame
        ref={frame}
        name={LINK_FRAME}
        title={title}
        src={isSSOLink || isEmpty ? undefined : address}
        onLoad={isSSOLink ? undefined : () => setIsLoading(false)}
      />
    </>
  )
}
