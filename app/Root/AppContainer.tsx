import { throttle } from 'es-toolkit/function'
import { endUnaskedWhen } from 'kits/session-native/deadSession'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { fadeIn } from 'kits/settings-theme/FadeIn'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { forgetActivity } from '~/_helpers/idle/activityElsewhere'
import { AUTO_LOGOUT_SECONDS, NOTIFY_USER_AT_TIMEOUT } from '~/_helpers/idle/autoLogout'
import { isTimeOver } from '~/_helpers/idle/lastUse'
import { useIdle } from '~/_helpers/idle/useIdle'
import { useNotifyUserIsOnline } from '~/graphql/hooks/user/mutations/useNotifyUserIsOnline'
import { useOnlinePresence } from '~/graphql/hooks/user/OnlinePresenceContext'

const THROTTLE_TIMEOUT = 60_000
const TIME_TO_ANSWER = AUTO_LOGOUT_SECONDS * 1000
const idleOptions = { timeToIdle: NOTIFY_USER_AT_TIMEOUT, ignoredEventsWhenIdle: [], inactivityEvents: [] }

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

/** Tells the tenant that the member is at the screen, and asks a member who seems to have left whether that is so. */
export function AppContainer({ children }: { children: ReactNode }) {
  const { auto_logout } = useAppSettings()
  const { openModal } = useModal()
  const reporter = useNotifyUserIsOnline()
  const { register, userActivity } = useOnlinePresence()
  const { status } = userActivity
  useEffect(register, [register])

  const closeLast = useRef(() => {})
  useEffect(() => {
    if (!auto_logout) {
      closeLast.current()
      return forgetActivity()
    }
    // All that it takes has to be there when the time comes, whatever release the server offers by then, and without a line.
    import('~/_components/Modals/modalBodies/AutoLogoutModalBody').catch(() => {})
    import('~/navigation/Logout/Logout').catch(() => {})
    return endUnaskedWhen(isTimeOver)
  }, [auto_logout])
  // The phone shell stands still whenever it is left: there, the minute begins when the member is back.
  const standsStill = isNativeShell()
  const timeToAnswer = standsStill ? undefined : TIME_TO_ANSWER
  const { isIdle, activityDetector } = useIdle({ ...idleOptions, timeToAnswer }, !!auto_logout, () =>
    closeLast.current(),
  )
  const askWhetherIdle = useEffectEvent(() => {
    const countsFrom = standsStill ? Date.now() : activityDetector.idleSince()
    const isOver = Date.now() >= countsFrom + TIME_TO_ANSWER
    closeLast.current() // a laptop may fall asleep while it still stands
    // Whoever opens a laptop that was asleep sees nothing of the member's.
    closeLast.current = openModal(ModalTypes.autoLogout, isOver ? { permanent: true, blurBackground: true } : {}, {
      countsFrom,
      isSeenElsewhere: activityDetector.isSeenElsewhere,
    })
  })
  useEffect(() => {
    if (isIdle) askWhetherIdle()
  }, [isIdle])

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
