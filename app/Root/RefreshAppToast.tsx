/*
 * Watches the flag of the resubscribe context and, when it turns true, puts up a lasting error
 * toast whose button clears the cache storage and reloads the app.
 */
import { TextButton } from 'kits/buttons/TextButton'
import { reloadApp } from 'kits/session-native/reload'
import { T5, T6 } from 'kits/settings-theme/themeIndex'
import { Toast, ToastVariant, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect } from 'react'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { useResubscribeContext } from './ResubscribeContext'

function RefreshContent() {
  // The clearing is called first, because the reload ends the running page.
  const refresh = () => {
    clearCacheStorage()
    reloadApp()
  }
  return (
    <T6>
      Your application is out of sync. Please{' '}
      <TextButton type="button" onClick={refresh}>
        <T5 as="span">refresh</T5>
      </TextButton>{' '}
      for it to work properly.
    </T6>
  )
}

/** After the client's links were exchanged, asks the member to load the page anew. */
export function RefreshAppToast() {
  const resubscribe = useResubscribeContext()?.resubscribe
  const { enqueueSnackbar } = useSnackbar()
  useEffect(() => {
    // The effect runs again when the flag falls back to false. It stops here then, and with no
    // cleanup the toast stays up. Outside a provider the flag is undefined, and nothing is shown.
    if (!resubscribe) return
    enqueueSnackbar('out of sync', {
      persist: true,
      anchorOrigin: { vertical: 'bottom', horizontal: 'center' },
      content: (key) => <Toast id={key} variant={ToastVariant.error} persist text={<RefreshContent />} />,
    })
  }, [resubscribe, enqueueSnackbar])
  return null
}
