import { useGoBack } from 'kits/router/useGoBack'
import { CloseButton } from '../CloseButton'
import { useModalContext } from '../ModalContext'

/** Leaves a framed page, and the path that has opened it. */
export function ClosePage() {
  const { closeModal } = useModalContext()
  const goBack = useGoBack('/')
  const close = () => {
    closeModal()
    goBack()
  }
  return <CloseButton isDisc onClick={close} />
}
