import { throttle } from 'es-toolkit/function'
import { fadeIn } from 'kits/settings-theme/FadeIn'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { useNotifyUserIsOnline } from '~/graphql/hooks/user/mutations/useNotifyUserIsOnline'
import { useOnlinePresence } from '~/graphql/hooks/user/OnlinePresenceContext'
import { useSignOutWhenIdle } from './useSignOutWhenIdle'

const THROTTLE_TIMEOUT = 60_000

type Reporter = ReturnType<typeof useNotifyUserIsOnline>

// A report that fails is made up for by the next one.
const report = ({ notifyUserIsOnline }: Reporter) => void notifyUserIsOnline().catch(() => {})
const throttledOnMouseMove = throttle(report, THROTTLE_TIMEOUT)
/** For a member whom the others see as gone. */
const throttledShortOnMouseMove = throttle(report, 1000)

const Container = styled('div')({
  height: '100%',
  overflow: 'hidden',
  userSelect: 'none',
  animation: `${fadeIn} 500ms`,
})

/** Tells the tenant that the member is at the screen, and signs out who has left. */
export function AppContainer({ children }: { children: ReactNode }) {
  const reporter = useNotifyUserIsOnline()
  const { register, userActivity } = useOnlinePresence()
  const { status } = userActivity
  useEffect(register, [register])

  useSignOutWhenIdle()

  const reportNow = useEffectEvent(() => report(reporter))
  useEffect(() => {
    reportNow()
    return () => {
      // whoever signs in next is not here yet
      throttledOnMouseMove.cancel()
      throttledShortOnMouseMove.cancel()
    }
  }, [])

  const reportSometimes = useEffectEvent(() => {
    const isSeenAsGone = status === 'away' || status === 'offline'
    const throttled = isSeenAsGone ? throttledShortOnMouseMove : throttledOnMouseMove
    throttled(reporter)
  })
  useEffect(() => {
    // On the window, before all others: dialogs stand outside the container, and editors keep keys to themselves.
    const listening = new AbortController()
    const options = { capture: true, passive: true, signal: listening.signal }
    for (const event of ['pointermove', 'keydown']) window.addEventListener(event, () => reportSometimes(), options)
    return () => listening.abort()
  }, [])

  return <Container className="app-global-styles">{children}</Container>
}
