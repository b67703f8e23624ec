import { nativeShell } from 'kits/session-native/nativeShell'
import { deliverUnsavedWork } from 'kits/session-native/unsavedWork'
import { useErrorSnackbar, useSnackbar } from 'kits/toasts/toastIndex'
import { type RefObject, useCallback } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'

const key = 'showBackdrop-appVersion'
const failed = new PhraseError(
  'problem_updating_native_app',
  'There was a problem with your app update. Please contact support for help.',
)

/** How long the member sees that the update is over before the app starts anew, in ms. */
const RESTART_DELAY = 1000

const steps = new Set(['checking', 'downloading', 'installing'])

/** Resolves with the status that ends it. */
const sync = () =>
  new Promise<string>((resolve, reject) =>
    nativeShell().hotUpdate!.sync({
      install: 'immediate',
      installMandatory: 'immediate',
      ignoreFailedUpdates: false,
      updateDialog: false,
      onStatus: (status) => steps.has(status) || resolve(status),
      onProgress: (progress) => console.log('Update progress', progress),
      onError: reject,
    }),
  )

/** Fetches and installs a newer release of the client's files at once, while a backdrop keeps the member from the page. */
export function useUpdateByHand(isUpdating: RefObject<boolean>) {
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()

  return useCallback(async () => {
    if (isUpdating.current) return
    isUpdating.current = true
    const message = <Translate id="downloading_app_update" defaultText="Downloading and updating your mobile app..." />
    enqueueSnackbar(message, { key, persist: true })
    try {
      await deliverUnsavedWork() // once it is installed, the service itself starts the app anew
      const status = await sync()
      if (status === 'error' || status === 'ignored') throw failed
      if (status === 'upToDate') setTimeout(restart, RESTART_DELAY)
    } catch (failure) {
      console.error(failure)
      enqueueError(failed)
    } finally {
      isUpdating.current = false
      closeSnackbar(key)
    }
  }, [isUpdating, enqueueSnackbar, closeSnackbar, enqueueError])
}

async function restart() {
  await deliverUnsavedWork() // the member had the page again for a moment
  nativeShell().hotUpdate?.restart()
}
