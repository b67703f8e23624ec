/*
 * The input for one invited address, with a mark for the state of its check and a cross that
 * removes the row. It keeps no state of its own: the text, the mark and the error are all read
 * from the given record, and changes go back through the callbacks.
 */
import { faCircleCheck } from '@fortawesome/free-solid-svg-icons/faCircleCheck'
import { faCircleExclamation } from '@fortawesome/free-solid-svg-icons/faCircleExclamation'
import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Input } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { type InviteUser, isToBeChecked, reasonOf } from './inviteUser'

/**
 * Grey unless data-is-good is present; the selector asks for the attribute, not for its value.
 */
const Mark = styled(Icon)(({ theme }) => ({
  flex: 'none',
  color: theme.color.neutral[400],
  '&[data-is-good]': { color: readableInk(theme.color.primary, theme) },
}))

function StateMark({ inviteUser }: { inviteUser: InviteUser }) {
  const checking = useTranslate({ id: 'email_being_checked', defaultText: 'Being checked' })
  const valid = useTranslate({ id: 'email_can_be_invited', defaultText: 'Can be invited' })
  const invalid = useTranslate({ id: 'email_cannot_be_invited', defaultText: 'Can’t be invited' })
  // The order matters. An empty row has nothing to judge, and an address still to be checked isn't
  // marked valid yet, so without the second test it would be shown as one that can't be invited.
  if (!inviteUser.email) return null
  if (isToBeChecked(inviteUser)) return <Mark icon={faCircleNotch} spin size={1.5} data-is-good label={checking} />
  if (inviteUser.isValidEmail) return <Mark icon={faCircleCheck} size={1.5} data-is-good label={valid} />
  return <Mark icon={faCircleExclamation} size={1.5} label={invalid} />
}

/**
 * The caller has to store what onChange reports, or the typed text won't stay in the input.
 */
interface EmailInputProps {
  inviteUser: InviteUser
  onChange: (email: string) => void
  onRemove: () => void
}

/** The address of one row, and what is known of it. */
export function EmailInput({ inviteUser, onChange, onRemove }: EmailInputProps) {
  const name = useTranslate({ id: 'email_address' })
  const remove = useTranslate({ id: 'remove' })
  return (
    <Input
      autoFocus
      inputMode="email"
      placeholder={name}
      aria-label={name}
      value={inviteUser.email}
      onChange={(event) => onChange(event.target.value)}
      validationError={reasonOf(inviteUser)}
      rightAdornment={
        <>
          <StateMark inviteUser={inviteUser} />
          <Icon icon={faXmark} label={remove} onClick={onRemove} />
        </>
      }
    />
  )
}
