/*
 * Shows the source's account role as one checkbox and puts the role to be copied into the shared
 * copy through useCopied. The box starts ticked; that of a super administrator is grey, disabled
 * and drawn unticked, and the label then tells what is sent in its place.
 */
import { faUserShield } from '@fortawesome/free-solid-svg-icons/faUserShield'
import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
import { AdminLevel, adminLevelLabels } from '~/types/typesIndex'
import { CheckRow } from './CheckRow'
import { useCopied } from './CopyUserPermissionsContext'

interface CopyUserPermissionsAccountRoleProps {
  /** The source's. */
  accountRole: AdminLevel
}

/** Nobody becomes a super administrator by a copy. */
export function CopyUserPermissionsAccountRole({ accountRole }: CopyUserPermissionsAccountRoleProps) {
  const [isTicked, setTicked] = useState(true)
  const isSuper = accountRole === AdminLevel.super
  // Super is tested first, so the tick has no say there. An unticked role sends none and not
  // undefined, which would stand for a role not yet known.
  useCopied('accountRole', isSuper ? AdminLevel.app : isTicked ? accountRole : AdminLevel.none)
  return (
    <FieldGroup label={`Account role ${isSuper ? '(will be copied as App Admin)' : ''}`}>
      <CheckRow icon={faUserShield} isGrey={isSuper}>
        <Checkbox
          tertiary
          inlineLabel
          label={adminLevelLabels[accountRole]}
          checked={!isSuper && isTicked}
          disabled={isSuper}
          onChange={(_, isOn) => setTicked(isOn)}
        />
      </CheckRow>
    </FieldGroup>
  )
}
