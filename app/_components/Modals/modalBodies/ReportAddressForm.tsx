/*
 * A form with a single e-mail field that hands its address to the caller's onSubmit. The field
 * shows the member's own address until something is typed, and from then on what was typed.
 * Submitting goes through useAction, which gets closeModal for the end of a successful run and
 * yields the error that is shown with the button.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { type ComponentProps, type ReactNode, type SyntheticEvent, useState } from 'react'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { firstEmailOf } from '~/_helpers/firstEmailOf'
import { useUser } from '~/graphql/hooks/user/query/useUser'

const Form = styled('form')({ width: '25rem', maxWidth: 'calc(100vw - 3rem)' })

interface ReportAddressFormProps
  extends Pick<ModalBodyProps, 'closeModal'>,
    Pick<ComponentProps<typeof Input>, 'id' | 'aria-label' | 'placeholder'> {
  buttonText: ReactNode
  /** The modal closes when this completes, and stays with the reason when it fails. */
  onSubmit: (email: string) => Promise<unknown>
}

/** Where a report is to be mailed: to the member, unless they type another address. */
export function ReportAddressForm({ buttonText, onSubmit, closeModal, ...field }: ReportAddressFormProps) {
  const { data: user } = useUser()
  const [typed, setTyped] = useState<string>()
  // An emptied field stays empty: typed is then '', which ?? keeps. Only undefined, before the
  // first change, lets the member's address through, so it also appears when the user is loaded
  // after the first draw.
  const email = typed ?? firstEmailOf(user)
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })

  const submit = (event: SyntheticEvent) => {
    // Otherwise the browser would submit the form itself and load a page.
    event.preventDefault()
    run(() => onSubmit(email))
  }
  return (
    <Form onSubmit={submit}>
      <Input
        {...field}
        autoFocus
        inputMode="email"
        padded
        value={email}
        onChange={({ target }) => setTyped(target.value)}
      />
      <ModalButtons error={error}>
        <Button text={buttonText} loading={running} width="fit-content" />
      </ModalButtons>
    </Form>
  )
}
