import { Select } from 'kits/form-controls/formControlsIndex'
import { readOption } from '~/_components/Room/Form/RoomFormState'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'

const options = [
  { value: 'default', label: <Translate id="default" /> },
  { value: 'titleAlphaAsc', label: <Translate id="alphanumeric_ascending" /> },
  { value: 'titleAlphaDesc', label: <Translate id="alphanumeric_descending" /> },
]

/** The order of the room's posts. */
export const PostAlphaSortSelect = ({ context: { state, dispatch } }: { context: RoomFieldContext }) => (
  <Select
    label={<Translate id="sort_posts_by" />}
    options={options}
    value={String(readOption(state, 'sortAlpha') || '')}
    onChange={({ target }) => dispatch({ type: 'setRoomOption', name: 'sortAlpha', value: target.value })}
  />
)
