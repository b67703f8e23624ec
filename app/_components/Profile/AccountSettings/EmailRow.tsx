/*
 * Draws one address as a table row with a switch for notices, one for showing it to others, and
 * its removal. While the address is unconfirmed it also offers to resend the mail or to confirm it
 * by hand. Changes go out through mutations for `userId`, and the switches follow the `email`
 * prop; only the confirmation is also remembered in the row. Failures end in a toast, or in the
 * dialog for the confirmation by hand.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Button } from 'kits/buttons/buttonIndex'
import { Switch } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useAction, useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { Address } from '~/_components/FormElements/Address'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useDeleteEmail } from '~/graphql/hooks/user/mutations/useDeleteEmail'
import { useMakeEmailPrimary } from '~/graphql/hooks/user/mutations/useMakeEmailPrimary'
import { useSendEmailVerifyEmail } from '~/graphql/hooks/user/mutations/useSendEmailVerifyEmail'
import { useToggleShowEmailInProfile } from '~/graphql/hooks/user/mutations/useToggleShowEmailInProfile'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { ValidateEmailButton } from './ValidateEmailButton'

/**
 * Lets the address be marked with the mouse, for instance to copy it.
 */
const Text = styled(T6)({ userSelect: 'text', cursor: 'text' })
const Buttons = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem', padding: '0.25rem 0' })

interface EmailRowProps {
  email: NonNullable<MemberProfile['emails']>[number]
  userId: number
  /**
   * The length of the whole list, which a row can't see by itself but needs to keep the last
   * address from being removed.
   */
  emailsLength: number
}

/** One of a member's addresses. */
export function EmailRow({ email, userId, emailsLength }: EmailRowProps) {
  const { address, primary, showInProfile } = email
  // an older answer may come after the validation
  const [isValidated, setIsValid] = useState(false)
  // Either source is enough, so a record that still says `false` can't lock the row again after a
  // confirmation. The local flag ends with the row; after a remount the record alone decides.
  const isValid = isValidated || !!email.valid
  // Of a primary and another address only the other may go. A single address stays even if it
  // isn't primary, since `1 > 1` is false.
  const allowDelete = !primary && emailsLength > 1

  const { sendEmailVerifyEmail } = useSendEmailVerifyEmail({ userId })
  const { makeEmailPrimary } = useMakeEmailPrimary({ userId })
  const { toggleShowEmailInProfile, loading } = useToggleShowEmailInProfile({ userId, email })
  const { deleteEmail } = useDeleteEmail({ userId })
  const { enqueueSnackbar } = useSnackbar()
  // Both switches and the removal share this key, while each address has its own.
  const { attempt } = useFailureToast(`email-${email.id}`)
  const { run, running } = useAction({ failure: 'toast' })
  const notify = useTranslate({ id: 'notify' })
  const display = useTranslate({ id: 'display' })
  const remove = useTranslate({ id: 'remove' })

  // The message follows the `await`, so a failed sending never announces a mail. `run` shows the
  // failure and keeps the button loading meanwhile.
  const resend = async () => {
    await sendEmailVerifyEmail(address)
    enqueueSnackbar('Email Verification Email has been sent')
  }
  // The notify switch works one way: it is locked for an address that is unconfirmed, primary or
  // the only one, and `isOn &&` ignores turning off. Notices are moved by turning on another
  // address, so the member isn't left without one through this switch. The display switch is
  // locked only while the address is unconfirmed and can be turned both ways.
  return (
    <tr ref={usePassedFocus<HTMLTableRowElement>()}>
      <td>
        <Text>
          <Address>{address}</Address>
        </Text>
        {!isValid && (
          <Buttons>
            <Button
              tertiary
              withBorder
              width="fit-content"
              text={<Translate id="resend" />}
              loading={running}
              onClick={() => run(resend)}
            />
            <ValidateEmailButton emailAddress={address} emailId={email.id} userId={userId} setIsValid={setIsValid} />
          </Buttons>
        )}
      </td>
      <td>
        <Switch
          relative
          aria-label={`${notify} ${address}`}
          checked={!!primary}
          locked={!isValid || !allowDelete}
          lockedAndDeselected={!primary}
          onChange={(_, isOn) => isOn && attempt(() => makeEmailPrimary(address))}
        />
      </td>
      <td>
        <Switch
          relative
          aria-label={`${display} ${address}`}
          checked={!!showInProfile}
          locked={!isValid}
          lockedAndDeselected={!showInProfile}
          loading={loading}
          onChange={() => attempt(toggleShowEmailInProfile)}
        />
      </td>
      <td>
        {allowDelete && (
          <Icon icon={faXmark} label={`${remove} ${address}`} onClick={() => attempt(() => deleteEmail(address))} />
        )}
      </td>
    </tr>
  )
}
