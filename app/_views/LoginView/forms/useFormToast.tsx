import { Toast, ToastVariant, useSnackbar } from 'kits/toasts/toastIndex'

const autoHideDuration = 10_000

/** For news that outlive their form. */
export function useFormToast() {
  const { enqueueSnackbar } = useSnackbar()
  return {
    showMessage: (text: string) => enqueueSnackbar(text, { autoHideDuration }),
    showError: (text: string) =>
      enqueueSnackbar('', {
        autoHideDuration,
        content: (key) => <Toast id={key} text={text} variant={ToastVariant.error} />,
      }),
  }
}
