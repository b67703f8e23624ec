import { Checkbox } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { type defaultOptions, readOption } from '~/_components/Room/Form/RoomFormState'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'

interface SettingCheckboxProps {
  /** Of the option. */
  name: string
  label: ReactNode
  context: RoomFieldContext
}

/** Something that holds in a room, or doesn't. */
export const SettingCheckbox = ({ name, label, context: { state, dispatch } }: SettingCheckboxProps) => (
  <Checkbox
    inlineLabel
    label={label}
    checked={readOption(state, name as keyof typeof defaultOptions) === true}
    onChange={(_, value) => dispatch({ type: 'setRoomOption', name, value })}
  />
)
