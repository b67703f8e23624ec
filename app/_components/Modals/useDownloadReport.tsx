import { useSnackbar } from 'kits/toasts/toastIndex'
import type { ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'
import { useOwnedModal } from './ModalOwner'
import { readEmailAddress } from './readEmailAddress'
import { ModalTypes } from './useModal'

/** Asks where a report is to be mailed, and has the server write it. Any answer without an error means that it will. */
export function useDownloadReport(
  getReport: (recipient: { email: string }) => Promise<unknown>,
  /** Names the dialog. */
  title: ReactNode = <Translate id="email_csv" />,
) {
  const { openModal } = useOwnedModal()
  const { enqueueSnackbar } = useSnackbar()
  const onClick = async (typed: string) => {
    await getReport({ email: readEmailAddress(typed) })
    enqueueSnackbar(<Translate id="generating_report_msg" />)
  }
  return () => void openModal(ModalTypes.downloadReport, { title }, { onClick })
}
