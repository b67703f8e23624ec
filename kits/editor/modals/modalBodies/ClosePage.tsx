import { useHistory } from 'kits/router/AppRouter'
import { CloseButton } from '../CloseButton'
import { useModalContext } from '../ModalContext'

/** Leaves a framed page, and the path that has opened it. */
export function ClosePage() {
  const { closeModal } = useModalContext()
  const history = useHistory()
  const close = () => {
    closeModal()
    // The visit may have begun here: before it lies no screen of the client.
    if (history.location.key === 'default') history.replace('/')
    else history.goBack()
  }
  return <CloseButton isDisc onClick={close} />
}
