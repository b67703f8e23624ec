import { useErrorSnackbar, useSnackbar } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from './useModal'

/** Asks where a report is to be mailed. `send` answers with true once it is on its way; else the dialog stays. */
export function useMailReport(send: (email: string) => Promise<boolean | null | undefined>) {
  const { openModal } = useModal()
  const { enqueueSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  const onSubmit = async ({ email }: { email: string }) => {
    try {
      if (!(await send(email))) throw new Error('The report could not be sent.')
    } catch (failure) {
      enqueueError(failure)
      throw failure
    }
    enqueueSnackbar(`${email} will receive email shortly`)
  }
  return () => void openModal(ModalTypes.sendReport, undefined, { onSubmit })
}
