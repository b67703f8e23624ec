import { useErrorSnackbar } from './useErrorSnackbar'
import { useSnackbar } from './useSnackbar'

/** Tells why something failed that can be tried again: each try takes back the word of the last one. */
export function useFailureToast(key: string) {
  const { closeSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  return {
    tellFailure: (failure: unknown) => enqueueError(failure, { key }),
    takeBackFailure: () => closeSnackbar(key),
  }
}
