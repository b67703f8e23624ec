/*
 * Lets an address be confirmed by hand, after a question in a dialog. Once the server agrees, the
 * row learns of it through `setIsValid`.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useValidateUserEmailAddress } from '~/graphql/hooks/user/mutations/useValidateUserEmailAddress'

interface ValidateEmailButtonProps {
  emailAddress: string
  emailId: number
  userId: number
  /**
   * Called with `true` only, and lets the row unlock without waiting for a newer profile.
   */
  setIsValid: (isValid: boolean) => void
}

/** Takes an address for the member's own, without a mail to it. */
export function ValidateEmailButton({ emailAddress, emailId, userId, setIsValid }: ValidateEmailButtonProps) {
  const { openModal } = useModal()
  const { enqueueSnackbar } = useSnackbar()
  const { validateUserEmailAddress } = useValidateUserEmailAddress()
  const ask = () =>
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id="confirm" /> },
      {
        message: <Translate id="validate_email_confirmation_message" extraProps={{ email: emailAddress }} />,
        async confirmAction() {
          // Comes before the other two steps because a refusal throws here: the row stays locked,
          // no success is told, and the dialog remains open with the reason.
          await validateUserEmailAddress({ emailId, userId })
          setIsValid(true)
          enqueueSnackbar(<Translate id="validate_email_success_message" />)
        },
      },
    )
  return <Button tertiary withBorder width="fit-content" text={<Translate id="validate" />} onClick={ask} />
}
