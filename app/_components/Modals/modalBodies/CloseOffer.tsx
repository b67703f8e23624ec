/*
 * Shows a round close button, fixed to the lower right corner of the window, that fades in over
 * two seconds. A click stores a flag in local storage and then closes the dialog.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Icon } from 'kits/icons/iconIndex'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { fadeIn } from 'kits/settings-theme/FadeIn'
import { styled } from 'kits/settings-theme/themeIndex'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { useTranslate } from '~/_translate/useTranslate'

const Disc = styled(Icon)(({ theme }) => ({
  position: 'fixed',
  right: '1rem',
  bottom: '1rem',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: '50%',
  background: theme.color.white,
  animation: `${fadeIn} 2000ms`,
}))

/** Closes the offer of the phone app for good. */
export function CloseOffer({ closeModal }: ModalBodyProps) {
  // Only the setter is needed here; the stored value is not read.
  const [, setDismissed] = useLocalStorage<number>(LocalStorageKey.downloadOverlayDismissed)
  const close = () => {
    // Written before closing, so the choice is stored by the time the dialog goes.
    setDismissed(1)
    closeModal()
  }
  return <Disc icon={faXmark} size={3} label={useTranslate({ id: 'close', defaultText: 'Close' })} onClick={close} />
}
