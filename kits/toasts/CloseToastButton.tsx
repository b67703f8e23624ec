import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { useText } from 'kits/settings-theme/failureText'
import type { SnackbarKey } from './queue'
import { useSnackbar } from './useSnackbar'

export function CloseToastButton({ id }: { id: SnackbarKey }) {
  const { closeSnackbar } = useSnackbar()
  return <Icon icon={faXmark} size={2} label={useText('close', 'Close')} onClick={() => closeSnackbar(id)} />
}
