import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { ReportAddressForm } from './ReportAddressForm'

interface DownloadReportModalBodyProps extends ModalBodyProps {
  /** Gets the address as it was typed. The modal closes when this completes, and stays with the reason when it fails. */
  onClick: (email: string) => Promise<unknown>
}

/** Asks where a report is to be mailed that the server has yet to write. */
export default function DownloadReportModalBody({ onClick, closeModal }: DownloadReportModalBodyProps) {
  const label = useTranslate({ id: 'email_address' })
  return (
    <ReportAddressForm
      aria-label={label}
      placeholder={label}
      buttonText={<Translate id="confirm" />}
      onSubmit={onClick}
      closeModal={closeModal}
    />
  )
}
