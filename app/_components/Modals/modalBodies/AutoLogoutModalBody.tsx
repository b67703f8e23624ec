import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faSignOut } from '@fortawesome/free-solid-svg-icons/faSignOut'
import { Button } from 'kits/buttons/buttonIndex'
import { type ModalBodyProps, useAskBeforeClosing } from 'kits/editor/modals/modalIndex'
import { Icon } from 'kits/icons/iconIndex'
import { deliverUnsavedWork, settleUnsavedWork } from 'kits/session-native/unsavedWork'
import { Row, styled, T2, T4 } from 'kits/settings-theme/themeIndex'
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useNavigate } from 'react-router'
import { endFullScreen } from '~/_helpers/endFullScreen'
import { AUTO_LOGOUT_SECONDS } from '~/_helpers/idle/autoLogout'
import { leaveWhenIdle } from '~/_helpers/idle/leaveWhenIdle'
import { useInterval } from '~/_helpers/useInterval'
import { Translate } from '~/_translate/Translate'

/** In ms. "Signing out..." can be read before it happens, and a tab that was asleep hears first of one in use. */
const SIGN_OUT_DELAY = 2000

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  width: '25rem',
  maxWidth: 'calc(100vw - 3rem)',
})
const Count = styled(T2)({
  display: 'flex',
  alignItems: 'center',
  minHeight: '3rem',
  fontVariantNumeric: 'tabular-nums',
})

/** By the clock: timers run late in a hidden tab and stand still while a laptop sleeps. */
const secondsLeft = (countsFrom: number) => AUTO_LOGOUT_SECONDS - Math.round((Date.now() - countsFrom) / 1000)

interface AutoLogoutModalBodyProps extends ModalBodyProps {
  /** When the minute for the answer began. */
  countsFrom: number
  /** Whether the member is at work in another tab. Then the question closes: there the same stands, or none was needed. */
  isSeenElsewhere: () => boolean
  /** Takes its place once the minute is over. Without it, this one signs out. */
  onOver?: () => void
}

/** Signs out a member who doesn't answer within a minute. */
export default function AutoLogoutModalBody({
  countsFrom,
  isSeenElsewhere,
  onOver,
  closeModal,
  titleId,
}: AutoLogoutModalBodyProps) {
  const navigate = useNavigate()
  const [count, setCount] = useState(() => secondsLeft(countsFrom))
  const tick = () => setCount(secondsLeft(countsFrom))
  useInterval(tick, 1000)
  // Long hidden, a page has its repeated timers run once a minute, but a single one still in time.
  const lastTick = useEffectEvent(tick)
  useEffect(() => {
    const timer = setTimeout(() => lastTick(), countsFrom + AUTO_LOGOUT_SECONDS * 1000 - Date.now())
    return () => clearTimeout(timer)
  }, [countsFrom])

  const isLeaving = useRef(false)
  const signOutByItself = async () => {
    if (isLeaving.current || isSeenElsewhere()) return
    isLeaving.current = true
    await deliverUnsavedWork()
    await settleUnsavedWork()
    if (!isLeaving.current || isSeenElsewhere()) return
    closeModal()
    leaveWhenIdle((path) => void navigate(path))
  }
  const isOver = count <= 0
  const leave = useEffectEvent(signOutByItself)
  const giveWay = useEffectEvent(() => onOver?.())
  useEffect(() => {
    if (!isOver) return
    giveWay()
    const timer = setTimeout(() => leave(), SIGN_OUT_DELAY)
    return () => clearTimeout(timer)
  }, [isOver])

  // A press may come before the first tick after a sleep.
  const isTooLate = useCallback(() => secondsLeft(countsFrom) <= 0, [countsFrom])
  useAskBeforeClosing({ when: isTooLate })
  const dismiss = () => (isTooLate() ? tick() : closeModal())
  const signOut = () => {
    if (isTooLate()) return signOutByItself()
    closeModal()
    void navigate('/logout')
  }

  // Whoever watches a film would not see the question behind it.
  useEffect(endFullScreen, [])
  useEffect(
    () => () => {
      isLeaving.current = false
    },
    [],
  )

  return (
    <Column>
      <T4 as="h2" id={titleId}>
        <Translate id="log_out_message" />
      </T4>
      <Count role="timer">
        {!isOver ? (
          <span>
            {count} <Translate id="seconds" />
            ...
          </span>
        ) : (
          <>
            <Icon icon={faCircleNotch} spin />
            <Translate id="signing_out" />
          </>
        )}
      </Count>
      <Row gap={0.75} justify="end" wrap>
        {!isOver && (
          <Button tertiary autoFocus width="fit-content" text={<Translate id="dismiss" />} onClick={dismiss} />
        )}
        <Button width="fit-content" text={<Translate id="sign_out" />} rightIcon={faSignOut} onClick={signOut} />
      </Row>
    </Column>
  )
}
