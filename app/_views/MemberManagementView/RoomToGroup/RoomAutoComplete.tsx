/*
 * Searches for rooms and hands the choice to its parent, which holds it; nothing is kept here.
 */
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { Translate } from '~/_translate/Translate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'

/**
 * Kept outside the component so that each render passes the same object, not a new filter that
 * looks changed.
 */
const linkable = { allowRealtime: true }

interface RoomAutoCompleteProps {
  /** The chosen room, if any. */
  value: SearchEntity[]
  onChange: (value: SearchEntity[]) => void
}

export const RoomAutoComplete = ({ value, onChange }: RoomAutoCompleteProps) => (
  <AsyncSearchAutoComplete
    padded
    label={<Translate id="select_room_to_view_groups" />}
    type={SearchEntityType.room}
    typeSpecificFilters={linkable}
    value={value}
    onStateChange={onChange}
  />
)
