import Collapse from '@mui/material/Collapse'
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'
import { EmailInput } from './EmailInput'
import { InviteeDetails } from './InviteeDetails'
import type { InviteUser } from './inviteUser'
import { useAddressCheck } from './useAddressCheck'

/** Its edge comes and goes with the address, and nothing moves. */
const Frame = styled('div')(({ theme }) => ({
  margin: '0 -0.5rem',
  padding: 'calc(0.5rem - 2px)',
  border: '2px solid transparent',
  borderRadius: 6,
  transition: 'border-color 350ms',
  '&[data-is-valid]': { borderColor: theme.color.neutral[200] },
}))

interface ExpandedInviteUserProps {
  inviteUser: InviteUser
  /** Gets what makes the row's newest record the next one. */
  onChange: (key: number, next: (user: InviteUser) => InviteUser) => void
  onRemove: (key: number) => void
}

/**
 * One who is invited. What else there is to say shows once the address is valid, and stays in the record meanwhile.
 * Typing in one row draws none of the others.
 */
export const ExpandedInviteUser = memo(function ExpandedInviteUser({
  inviteUser,
  onChange,
  onRemove,
}: ExpandedInviteUserProps) {
  const { key, email, isValidEmail } = inviteUser
  const change = (next: (user: InviteUser) => InviteUser) => onChange(key, next)
  useAddressCheck(inviteUser, change)
  return (
    <Frame data-is-valid={isValidEmail || undefined}>
      <FieldGroup noBorder aria-label={email || undefined}>
        <EmailInput
          inviteUser={inviteUser}
          onChange={(email) =>
            change((user) => ({ ...user, email, isValidEmail: false, isMember: false, isLeft: false }))
          }
          onRemove={() => onRemove(key)}
        />
        <Collapse in={isValidEmail} timeout={350} mountOnEnter unmountOnExit>
          <InviteeDetails inviteUser={inviteUser} onChange={(details) => change((user) => ({ ...user, ...details }))} />
        </Collapse>
      </FieldGroup>
    </Frame>
  )
})
