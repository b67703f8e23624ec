/*
 * Shows a form with the new password and its repetition, and sends the password when both are the
 * same. Submitting hands save to useAction, which tracks whether it is running and what went
 * wrong. The error is then shown beside the button, and what was typed stays in the two states for
 * another try.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { PasswordInput } from 'kits/form-controls/formControlsIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { type SyntheticEvent, useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useResetUserPassword } from '~/graphql/hooks/user/mutations/useResetUserPassword'
import { answered } from '~/graphql/polyfill/useChange'

interface PasswordResetModalBodyProps extends ModalBodyProps {
  /**
   * May come as text, for example from an address; save turns "12" into 12 before it is sent.
   */
  userId: number | string
}

/** Gives a member another password. */
export default function PasswordResetModalBody({ userId, closeModal }: PasswordResetModalBodyProps) {
  const { resetUserPassword } = useResetUserPassword()
  const { enqueueSnackbar } = useSnackbar()
  // Failures are kept for the form itself, which passes them to its buttons.
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })
  const [newPassword, setNewPassword] = useState('')
  const [confirmedPassword, setConfirmedPassword] = useState('')

  const save = async () => {
    // Compared exactly, so capitals and blanks at the end count. Throwing ends save before
    // anything is sent, and takes the same way to the reader as a failure of the request.
    if (newPassword !== confirmedPassword) throw new PhraseError('passwords_differ', 'Password Mismatch')
    await answered(resetUserPassword({ userId: Number(userId), password: newPassword }))
    // Reached only when the line above didn't throw, so the message never follows a failed change.
    enqueueSnackbar(<Translate id="password_succesfully_updated" />)
  }
  const submit = (event: SyntheticEvent) => {
    // Otherwise the browser would send the form itself and load the page anew, and the dialog with
    // its error would be gone.
    event.preventDefault()
    run(save)
  }
  return (
    <form onSubmit={submit}>
      <BodyColumn>
        <PasswordInput
          autoFocus
          required
          label={<Translate id="new_password" />}
          value={newPassword}
          onChange={({ target }) => setNewPassword(target.value)}
        />
        <PasswordInput
          required
          label={<Translate id="confirm_password" />}
          value={confirmedPassword}
          onChange={({ target }) => setConfirmedPassword(target.value)}
        />
        <ModalButtons error={error}>
          <Button
            width="fit-content"
            text={<Translate id="create_password" />}
            disabled={!newPassword || !confirmedPassword}
            loading={running}
          />
        </ModalButtons>
      </BodyColumn>
    </form>
  )
}
