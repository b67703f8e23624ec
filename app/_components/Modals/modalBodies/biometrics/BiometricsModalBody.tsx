/*
 * Asks whether the client should open with face or finger, and keeps a yes in local storage.
 * `authType` decides both the drawing and the word that the texts are filled with. Either button
 * closes the modal, but only accepting writes anything.
 */
import { faFingerprint } from '@fortawesome/free-solid-svg-icons/faFingerprint'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Icon } from 'kits/icons/iconIndex'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { FaceIdIcon } from './FaceIdIcon'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: '0.75rem',
  boxSizing: 'border-box',
  width: '25rem',
  maxWidth: '100%',
  minHeight: '100%',
  margin: '0 auto',
  padding: '4rem 1.5rem 1.5rem',
  textAlign: 'center',
})
const Drawing = styled(Icon)(({ theme }) => ({
  marginBottom: '1rem',
  color: theme.color.primary,
  fontSize: '7rem',
}))
/**
 * The automatic margin pushes the buttons to the lower edge. It has room to do so because the
 * column is at least as high as its container.
 */
const Actions = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.75rem',
  width: '100%',
  marginTop: 'auto',
  paddingTop: '1.5rem',
})

interface BiometricsModalBodyProps extends ModalBodyProps {
  /** What the phone recognises its owner by. */
  authType: string
}

/** Offers to open the client with face or finger from now on. */
export default function BiometricsModalBody({ authType, closeModal, titleId }: BiometricsModalBodyProps) {
  // Only the setter is needed: an earlier choice has no influence on what is shown here.
  const [, setChoice] = useLocalStorage<string>(LocalStorageKey.biometricAuth)
  // Any value other than `face` gets the fingerprint and the word for touch, an unknown one
  // included.
  const isFace = authType === 'face'
  const type = useTranslate({ id: isFace ? 'face' : 'touch' })
  // The choice is stored as the text `true`, not as a boolean. Skipping leaves the stored value as
  // it was.
  const accept = () => {
    setChoice('true')
    closeModal()
  }
  return (
    <Column>
      <Drawing size={7} {...(isFace ? { iconComponent: <FaceIdIcon /> } : { icon: faFingerprint })} />
      <T4 as="h2" id={titleId}>
        <Translate id="biometrics_sign_in_message" extraProps={{ type }} />
      </T4>
      <T6>
        <Translate id="biometrics_credentials_label" extraProps={{ type }} />
      </T6>
      <Actions>
        <Button center text={<Translate id="biometrics_use_type" extraProps={{ type }} />} onClick={accept} />
        <Button
          center
          tertiary
          withBorder
          text={<Translate id="skip_for_now" extraProps={{ type }} />}
          onClick={closeModal}
        />
      </Actions>
    </Column>
  )
}
