import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { useText } from 'kits/settings-theme/failureText'
import type { SnackbarKey } from './queue'
import { useSnackbar } from './useSnackbar'

interface CloseToastButtonProps {
  id: SnackbarKey
  /** The member has closed it; nothing else that takes it away says so. */
  onClose?: () => void
}

export function CloseToastButton({ id, onClose }: CloseToastButtonProps) {
  const { closeSnackbar } = useSnackbar()
  const close = () => {
    onClose?.()
    closeSnackbar(id)
  }
  return <Icon icon={faXmark} size={2} label={useText('close', 'Close')} onClick={close} />
}
