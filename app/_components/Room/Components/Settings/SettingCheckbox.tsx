/*
 * Ties one checkbox to the room option of the given name, falling back to the default when the
 * room stores nothing.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { type defaultOptions, readOption } from '~/_components/Room/Form/RoomFormState'
import { roomField } from '~/_components/Room/Form/roomField'

/**
 * Meant for options that are true or false: any stored value but true itself shows as unchecked.
 */
interface Setting {
  /** Of the option. */
  name: string
  label: ReactNode
}

/** Something that holds in a room, or doesn't. */
export const SettingCheckbox = roomField(
  ({ state }, { name }: Setting) => ({ isOn: readOption(state, name as keyof typeof defaultOptions) === true }),
  ({ name, label, isOn, dispatch }) => (
    <Checkbox
      inlineLabel
      label={label}
      checked={isOn}
      onChange={(_, value) => dispatch({ type: 'setRoomOption', name, value })}
    />
  ),
)
