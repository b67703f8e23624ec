import { faFingerprint } from '@fortawesome/free-solid-svg-icons/faFingerprint'
import { faSignOut } from '@fortawesome/free-solid-svg-icons/faSignOut'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { styled, T5 } from 'kits/settings-theme/themeIndex'
import { useEffectEvent, useLayoutEffect } from 'react'
import { useNavigate } from 'react-router'
import { Translate } from '~/_translate/Translate'
import { FaceIdIcon } from './FaceIdIcon'

const Card = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.75rem',
  boxSizing: 'border-box',
  width: '20rem',
  maxWidth: '100%',
  padding: '1rem',
})

const SmallFace = () => (
  <span style={{ display: 'flex', fontSize: '1.375rem' }}>
    <FaceIdIcon />
  </span>
)

interface BiometricsLoginModalBodyProps extends ModalBodyProps {
  errorMessage: string
  /** What the phone recognises its owner by, as far as it is known. */
  authType: string
  /** Closes this and checks again. */
  authorize: () => void
  onShow: () => void
  onGone: () => void
}

/** Stands between the client and a member whom the phone did not recognise. It goes when the lock does. */
export default function BiometricsLoginModalBody({
  errorMessage,
  authType,
  authorize,
  onShow,
  onGone,
  titleId,
}: BiometricsLoginModalBodyProps) {
  const navigate = useNavigate()
  const show = useEffectEvent(onShow)
  const go = useEffectEvent(onGone)
  // Before anybody can press a button.
  useLayoutEffect(() => {
    show()
    return () => go()
  }, [])

  const tryIcon = authType === 'face' ? { rightIconComponent: <SmallFace /> } : { rightIcon: faFingerprint }
  return (
    <Card>
      <T5 as="p" id={titleId} role="alert">
        {errorMessage}
      </T5>
      <Button text={<Translate id="try_again" />} {...tryIcon} onClick={authorize} />
      <Button
        secondary
        text={<Translate id="log_out" />}
        rightIcon={faSignOut}
        onClick={() => void navigate('/logout')}
      />
    </Card>
  )
}
