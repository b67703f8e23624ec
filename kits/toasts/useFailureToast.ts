import { useErrorSnackbar } from './useErrorSnackbar'
import { useSnackbar } from './useSnackbar'

/**
 * Tells why something failed that no button runs by `useAction`, and that can be tried again: each try takes back the word
 * of the last one.
 */
export function useFailureToast(key: string) {
  const { closeSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  const tellFailure = (failure: unknown) => void enqueueError(failure, { key })
  const takeBackFailure = () => closeSnackbar(key)
  /** One try, for who needs to know no more about it: never rejects. */
  const attempt = async (work: () => unknown) => {
    takeBackFailure()
    try {
      await work()
    } catch (failure) {
      tellFailure(failure)
    }
  }
  return { tellFailure, takeBackFailure, attempt }
}
