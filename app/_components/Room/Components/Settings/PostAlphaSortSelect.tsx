/*
 * Sets the room option sortAlpha from a list of three orders. An unset option reads as false,
 * which becomes an empty text here, so the select shows its placeholder.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { readOption } from '~/_components/Room/Form/RoomFormState'
import { roomField } from '~/_components/Room/Form/roomField'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

/**
 * These values are stored as they are: picking the first one writes the text 'default', not false.
 */
const options = [
  { value: 'default', label: <Translate id="default" /> },
  { value: 'titleAlphaAsc', label: <Translate id="alphanumeric_ascending" /> },
  { value: 'titleAlphaDesc', label: <Translate id="alphanumeric_descending" /> },
]

/** The order of the room's posts. */
export const PostAlphaSortSelect = roomField(
  ({ state }) => ({ order: readOption(state, 'sortAlpha') || '' }),
  ({ order, dispatch }) => (
    <Select
      placeholder={useTranslate({ id: 'default' })}
      label={<Translate id="sort_posts_by" />}
      options={options}
      value={String(order)}
      onChange={({ target }) => dispatch({ type: 'setRoomOption', name: 'sortAlpha', value: target.value })}
    />
  ),
)
