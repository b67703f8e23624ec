import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faSignOut } from '@fortawesome/free-solid-svg-icons/faSignOut'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Icon } from 'kits/icons/iconIndex'
import { leaveUnasked } from 'kits/router/LeaveGate'
import { closeLuggage } from 'kits/session-native/luggage'
import { onNewsOfOtherTabs } from 'kits/session-native/otherTabs'
import { deliverUnsavedWork, packUnsavedWork, settleUnsavedWork } from 'kits/session-native/unsavedWork'
import { Row, styled, T2, T4 } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useNavigate } from 'react-router'
import { endFullScreen } from '~/_helpers/endFullScreen'
import { useInterval } from '~/_helpers/useInterval'
import { Translate } from '~/_translate/Translate'

const AUTO_LOGOUT_SECONDS = 60
/** "Signing out..." can be read before it happens. */
const SIGN_OUT_AT = AUTO_LOGOUT_SECONDS + 2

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

/** Signs out a member who doesn't answer within a minute. */
export default function AutoLogoutModalBody({ closeModal, titleId }: ModalBodyProps) {
  const navigate = useNavigate()
  const [openedAt] = useState(Date.now)
  const [count, setCount] = useState(AUTO_LOGOUT_SECONDS)

  const signOut = () => {
    closeModal()
    void navigate('/logout')
  }
  const hasLeft = useRef(false)
  const signOutByItself = async () => {
    if (hasLeft.current) return
    hasLeft.current = true
    await deliverUnsavedWork()
    await settleUnsavedWork()
    packUnsavedWork()
    closeLuggage()
    closeModal()
    leaveUnasked(() => void navigate('/logout?ended'))
  }
  // Whoever watches a film would not see the question behind it.
  useEffect(endFullScreen, [])
  // By the clock: timers run late in a hidden tab and stand still while a laptop sleeps.
  const tick = () => {
    const seconds = Math.round((Date.now() - openedAt) / 1000)
    setCount(AUTO_LOGOUT_SECONDS - seconds)
    if (seconds >= SIGN_OUT_AT) void signOutByItself()
  }
  useInterval(tick, 1000)
  // Long hidden, a page has its repeated timers run once a minute, but a single one still in time.
  const lastTick = useEffectEvent(tick)
  useEffect(() => {
    const timer = setTimeout(() => lastTick(), SIGN_OUT_AT * 1000)
    return () => clearTimeout(timer)
  }, [])
  // There the same question stands, or none was needed.
  const close = useEffectEvent(closeModal)
  useEffect(() => onNewsOfOtherTabs('active', () => close()), [])

  return (
    <Column>
      <T4 as="h2" id={titleId}>
        <Translate id="log_out_message" />
      </T4>
      <Count role="timer">
        {count > 0 ? (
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
        <Button tertiary autoFocus width="fit-content" text={<Translate id="dismiss" />} onClick={closeModal} />
        <Button width="fit-content" text={<Translate id="sign_out" />} rightIcon={faSignOut} onClick={signOut} />
      </Row>
    </Column>
  )
}
