import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { RoomOwnershipType, roomOwnershipLanguageMap } from './groupTables'

interface RoomOwnershipToggleProps {
  label: ReactNode
  onChange: (isOwner: boolean) => void
}

/** Asks what links between groups and rooms are to make of the members. It begins with "member". */
export const RoomOwnershipToggle = ({ label, onChange }: RoomOwnershipToggleProps) => (
  <FieldGroup noBorder label={label}>
    <ChoiceToggles
      labels={roomOwnershipLanguageMap}
      onChange={(ownership) => onChange(ownership === RoomOwnershipType.owner)}
    />
  </FieldGroup>
)
