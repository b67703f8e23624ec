import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { Translate } from '~/_translate/Translate'
import { RoomOwnershipType, roomOwnershipLanguageMap } from './groupTables'

const ownerships = [RoomOwnershipType.member, RoomOwnershipType.owner]

interface RoomOwnershipToggleProps {
  label: ReactNode
  onChange: (isOwner: boolean) => void
}

/** Asks what links between groups and rooms are to make of the members. It begins with "member". */
export const RoomOwnershipToggle = ({ label, onChange }: RoomOwnershipToggleProps) => (
  <FieldGroup noBorder label={label}>
    <ToggleContentView
      toggles={ownerships.map((id) => ({
        id,
        label: <Translate id={roomOwnershipLanguageMap[id]} />,
        onClick: () => onChange(id === RoomOwnershipType.owner),
      }))}
    />
  </FieldGroup>
)
