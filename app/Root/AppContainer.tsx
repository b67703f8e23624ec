import { throttle } from 'es-toolkit/function'
import { endUnaskedWhen } from 'kits/session-native/deadSession'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { reloadIfReachable } from 'kits/session-native/reload'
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
    const askBeforeLeaving = endUnaskedWhen(isTimeOver)
    // If the question hasn't come, or has gone without an answer, the next page signs out.
    let wasOver = false
    const timer = setInterval(() => {
      const isOver = isTimeOver()
      if (isOver && wasOver) void reloadIfReachable()
      wasOver = isOver
    }, TIME_TO_ANSWER)
    return () => {
      askBeforeLeaving()
      clearInterval(timer)
    }
  }, [auto_logout])
  // The phone shell stands still whenever it is left: there, the minute begins when the member is back.
  const standsStill = isNativeShell()
  const timeToAnswer = standsStill ? undefined : TIME_TO_ANSWER
  const { isIdle, activityDetector } = useIdle({ ...idleOptions, timeToAnswer }, !!auto_logout, () =>
    closeLast.current(),
  )
  const ask = (countsFrom: number, isOver: boolean) => {
    closeLast.current()
    // Once the minute is over, whoever comes may be somebody else, and sees nothing of the member's.
    closeLast.current = openModal(ModalTypes.autoLogout, isOver ? { permanent: true, blurBackground: true } : {}, {
      countsFrom,
      isSeenElsewhere: activityDetector.isSeenElsewhere,
      onOver: isOver ? undefined : () => ask(countsFrom, true),
    })
  }
  const askWhetherIdle = useEffectEvent(() => {
    const countsFrom = standsStill ? Date.now() : activityDetector.idleSince()
    ask(countsFrom, Date.now() >= countsFrom + TIME_TO_ANSWER)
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
