/*
 * Queues toasts for the login forms. A message goes in as plain text; a failure is first put into
 * words and drawn as an error `Toast`, so its own text stays empty.
 */
import { useFailureText } from 'kits/settings-theme/failureText'
import { Toast, ToastVariant, useSnackbar } from 'kits/toasts/toastIndex'

const autoHideDuration = 10_000

/** For news that outlive their form. */
export function useFormToast() {
  const { enqueueSnackbar } = useSnackbar()
  const failureText = useFailureText()
  return {
    showMessage: (text: string) => enqueueSnackbar(text, { autoHideDuration }),
    showError: (failure: unknown) =>
      enqueueSnackbar('', {
        autoHideDuration,
        content: (key) => <Toast id={key} text={failureText(failure)} variant={ToastVariant.error} />,
      }),
  }
}
