import { useHistory } from 'kits/router/AppRouter'
import { hasScreenBefore } from 'kits/router/useGoBack'
import { CloseButton } from '../CloseButton'
import { useModalContext } from '../ModalContext'

/** Leaves a framed page, and the path that has opened it. */
export function ClosePage() {
  const { closeModal } = useModalContext()
  const history = useHistory()
  const close = () => {
    closeModal()
    if (hasScreenBefore(history.location)) history.goBack()
    else history.replace('/')
  }
  return <CloseButton isDisc onClick={close} />
}
