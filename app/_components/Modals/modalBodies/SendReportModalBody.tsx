import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { useId } from 'react'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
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
        <BodyHeading style={{ marginBottom: '1rem' }}>Where would you like the CSV emailed?</BodyHeading>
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
