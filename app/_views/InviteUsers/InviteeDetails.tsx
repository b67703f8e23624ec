/*
 * Draws the fields for one invited person and keeps no state of its own. Values come from the row,
 * and an edit goes back through onChange as a change of that one field, which the owner of the row
 * merges. Explained puts an information button beside a field and opens its text in a modal.
 */
import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { Checkbox, Input, Select } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { Row, styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { AdminLevel } from '~/types/typesIndex'
import { accountRoleOptions, type InviteUser } from './inviteUser'

const Lines = styled('div')({ display: 'grid', gap: '0.5rem', paddingTop: '0.5rem' })

const About = styled(Icon)(({ theme }) => ({ color: theme.color.neutral[500] }))

/**
 * The title heads the modal, the text becomes its single paragraph, and the children are the field
 * itself.
 */
interface ExplainedProps {
  title: ReactNode
  text: ReactNode
  children: ReactNode
}

/** A field, and the button that tells what it does. */
function Explained({ title, text, children }: ExplainedProps) {
  const { openModal } = useModal()
  return (
    <Row>
      {children}
      <About
        icon={faCircleInfo}
        label={useTranslate({ id: 'more_information', defaultText: 'More information' })}
        onClick={() => openModal(ModalTypes.information, { title }, { paragraphs: [text] })}
      />
    </Row>
  )
}

interface InviteeDetailsProps {
  inviteUser: InviteUser
  /**
   * Gets just the field that changed, such as a firstName alone. Replacing the row with it would
   * lose the address and the key.
   */
  onChange: (change: Partial<InviteUser>) => void
}

/** Name, rights and role of somebody who can be invited. */
export function InviteeDetails({ inviteUser, onChange }: InviteeDetailsProps) {
  // A new row lacks the optional fields. The defaults keep the inputs and the checkbox controlled
  // from the first render on; accountRole needs none, as each row starts with one.
  const { firstName = '', lastName = '', isRoomOwner = false, accountRole } = inviteUser
  // Without this level the role field isn't drawn, and the row keeps the role it has, which is
  // none for a new one.
  const { isAppAdmin } = useGetMyUserAdminLevel()
  // These three are plain strings because they serve as aria-label, which takes no elements. The
  // owner's label is only drawn, so it can be an element.
  const first = useTranslate({ id: 'first_name' })
  const last = useTranslate({ id: 'last_name' })
  const role = useTranslate({ id: 'account_role', defaultText: 'Role in the organisation' })
  const ownerLabel = <Translate id="add_as_room_owner" />
  return (
    <Lines>
      <Row>
        <Input
          placeholder={first}
          aria-label={first}
          value={firstName}
          onChange={(event) => onChange({ firstName: event.target.value })}
        />
        <Input
          placeholder={last}
          aria-label={last}
          value={lastName}
          onChange={(event) => onChange({ lastName: event.target.value })}
        />
      </Row>
      <Explained title={ownerLabel} text={<Translate id="invite_room_owner_info" />}>
        <Checkbox
          inlineLabel
          label={ownerLabel}
          checked={isRoomOwner}
          onChange={(_, checked) => onChange({ isRoomOwner: checked })}
        />
      </Explained>
      {isAppAdmin && (
        <Explained title={role} text={<Translate id="invite_account_role_info" />}>
          <Select
            aria-label={role}
            options={accountRoleOptions}
            value={accountRole}
            onChange={(event) => onChange({ accountRole: event.target.value as AdminLevel })}
          />
        </Explained>
      )}
    </Lines>
  )
}
