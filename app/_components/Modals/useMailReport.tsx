import { useSnackbar } from 'kits/toasts/toastIndex'
import { PhraseError } from '~/_translate/PhraseError'
import { useOwnedModal } from './ModalOwner'
import { readEmailAddress } from './readEmailAddress'
import { ModalTypes } from './useModal'

/** Asks where a report is to be mailed. `send` answers with true once it is on its way; else the dialog stays. */
export function useMailReport(send: (email: string) => Promise<boolean | null | undefined>) {
  const { openModal } = useOwnedModal()
  const { enqueueSnackbar } = useSnackbar()
  const onSubmit = async (typed: { email: string }) => {
    const email = readEmailAddress(typed.email)
    if (!(await send(email))) throw new PhraseError('report_not_sent', 'The report could not be sent.')
    enqueueSnackbar(`${email} will receive email shortly`)
  }
  return () => void openModal(ModalTypes.sendReport, undefined, { onSubmit })
}
