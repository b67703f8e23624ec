import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { type SyntheticEvent, useId, useState } from 'react'
import { useUser } from '~/graphql/hooks/user/query/useUser'

const Form = styled('form')({ width: '25rem', maxWidth: 'calc(100vw - 3rem)' })

export interface SendReportModalBodyProps extends ModalBodyProps {
  /** The modal closes when this completes. */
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
  const [isSending, setIsSending] = useState(false)

  const submit = async (event: SyntheticEvent) => {
    event.preventDefault()
    if (isSending) return // a second press would mail it twice
    setIsSending(true)
    try {
      await onSubmit({ email })
      closeModal()
    } catch {
      setIsSending(false) // the dialog stays for another try
    }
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
      <Button text="Submit" loading={isSending} width="fit-content" style={{ display: 'block', marginLeft: 'auto' }} />
    </Form>
  )
}
