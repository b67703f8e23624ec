import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { T4 } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import { ReportAddressForm } from './ReportAddressForm'

export interface SendReportModalBodyProps extends ModalBodyProps {
  /** The modal closes when this completes, and stays with the reason when it fails. */
  onSubmit: (report: { email: string }) => Promise<unknown>
}

/** Asks where a report is to be mailed. */
export default function SendReportModalBody({ onSubmit, closeModal, titleId }: SendReportModalBodyProps) {
  const id = useId()
  return (
    <>
      <label htmlFor={id} id={titleId}>
        <T4 style={{ marginBottom: '0.5rem' }}>Where would you like the CSV emailed?</T4>
      </label>
      <ReportAddressForm
        id={id}
        placeholder="email"
        buttonText="Submit"
        onSubmit={(email) => onSubmit({ email })}
        closeModal={closeModal}
      />
    </>
  )
}
