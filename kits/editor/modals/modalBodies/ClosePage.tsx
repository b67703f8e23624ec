import { useGoBack } from 'kits/router/useGoBack'
import { CloseButton } from '../CloseButton'
import { useCloseEnclosingModal } from '../EnclosingModal'

/** Leaves a framed page, and the path that has opened it. */
export function ClosePage() {
  const closeModal = useCloseEnclosingModal()
  const goBack = useGoBack('/')
  const close = () => {
    closeModal?.()
    goBack()
  }
  return <CloseButton isDisc onClick={close} />
}
