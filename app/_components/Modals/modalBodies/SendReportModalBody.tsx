import { Button } from 'kits/buttons/buttonIndex'
import { type ModalBodyProps, useModalAction } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { type SyntheticEvent, useId, useState } from 'react'
import { useUser } from '~/graphql/hooks/user/query/useUser'

const Form = styled('form')({ width: '25rem', maxWidth: 'calc(100vw - 3rem)' })

export interface SendReportModalBodyProps extends ModalBodyProps {
  /** The modal closes when this completes, and stays with the reason when it fails. */
  onSubmit: (report: { email: string }) => Promise<unknown>
}

/** Asks where a report is to be mailed. */
export default function SendReportModalBody({ onSubmit, closeModal, titleId }: SendReportModalBodyProps) {
  const { data: user } = useUser()
  const [typed, setTyped] = useState<string>()
  // a member with several addresses has them in one text
  const [ownEmail = ''] = user?.email?.split(',') ?? []
  const email = typed ?? ownEmail.trim()
  const id = useId()
  const { run, running, error } = useModalAction(closeModal)

  const submit = (event: SyntheticEvent) => {
    event.preventDefault()
    void run('send', () => onSubmit({ email }))
  }
  return (
    <Form onSubmit={submit}>
      <label htmlFor={id} id={titleId}>
        <T4 style={{ marginBottom: '0.5rem' }}>Where would you like the CSV emailed?</T4>
      </label>
      <Input
        id={id}
        autoFocus
        placeholder="email"
        inputMode="email"
        padded
        value={email}
        onChange={({ target }) => setTyped(target.value)}
      />
      {error && <ErrorMessageBox style={{ marginBottom: '0.5rem' }}>{error}</ErrorMessageBox>}
      <Button text="Submit" loading={!!running} width="fit-content" style={{ display: 'block', marginLeft: 'auto' }} />
    </Form>
  )
}
