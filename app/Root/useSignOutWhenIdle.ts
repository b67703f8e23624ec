import { fetchAhead } from 'kits/loaders/fetchAhead'
import { useHistory } from 'kits/router/AppRouter'
import { endUnaskedWhen } from 'kits/session-native/deadSession'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { reloadIfReachable } from 'kits/session-native/reload'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useEffectEvent, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { forgetActivity } from '~/_helpers/idle/activityElsewhere'
import { AUTO_LOGOUT_SECONDS, NOTIFY_USER_AT_TIMEOUT } from '~/_helpers/idle/autoLogout'
import { isTimeOver } from '~/_helpers/idle/lastUse'
import { leaveWhenIdle } from '~/_helpers/idle/leaveWhenIdle'
import { useIdle } from '~/_helpers/idle/useIdle'

const TIME_TO_ANSWER = AUTO_LOGOUT_SECONDS * 1000
const idleOptions = { timeToIdle: NOTIFY_USER_AT_TIMEOUT, ignoredEventsWhenIdle: [], inactivityEvents: [] }

/** Where the tenant wants that: asks a member who seems to have left whether that is so, and signs out who doesn't answer. */
export function useSignOutWhenIdle() {
  const { auto_logout } = useAppSettings()
  const { openModal } = useModal()
  const closeLast = useRef(() => {})
  const history = useHistory()
  useEffect(() => {
    if (!auto_logout) {
      closeLast.current()
      return forgetActivity()
    }
    // All that it takes has to be there when the time comes, whatever release the server offers by then, and without a line.
    const callOff = fetchAhead(() => {
      import('~/_components/Modals/modalBodies/AutoLogoutModalBody').catch(() => {})
      import('~/navigation/Logout/Logout').catch(() => {})
    })
    const askBeforeLeaving = endUnaskedWhen(isTimeOver)
    // If the question hasn't come, or has gone without an answer, the next page signs out. Without a line there is none, and
    // the member's screen has to go all the same.
    let isHere = true
    const leave = async () => {
      if ((await reloadIfReachable()) || !isHere || !isTimeOver()) return
      leaveWhenIdle(history.push)
    }
    let wasOver = false
    const timer = setInterval(() => {
      const isOver = isTimeOver()
      if (isOver && wasOver) void leave()
      wasOver = isOver
    }, TIME_TO_ANSWER)
    return () => {
      isHere = false
      callOff()
      askBeforeLeaving()
      clearInterval(timer)
    }
  }, [auto_logout, history])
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
}
