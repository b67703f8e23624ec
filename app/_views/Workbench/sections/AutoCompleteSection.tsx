/*
 * Shows the pickers in their different modes: searching on demand or choosing from given options,
 * single or multiple, sortable, limited and locked. Only the members' picker is controlled from
 * here, which lets the count below it follow. The options are built once at module level, so
 * renders share the same arrays.
 */
import { T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import {
  getSearchRoomEntity,
  getSearchUserGroupEntity,
  type SearchEntity,
} from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { Section } from '../Section'

/**
 * Ids and names count from 1, so index 0 becomes "Group 1" and the last is "Group 1000".
 */
const groups = Array.from({ length: 1000 }, (_, index) =>
  getSearchUserGroupEntity({ id: index + 1, name: `Group ${index + 1}` }),
)
const room = getSearchRoomEntity({ id: 1, name: 'Canteen', svgIcon: { name: 'faAnchor', type: 'solid' } })
/**
 * The label is part of the id, so the labels must differ for the ids to stay unique.
 */
const tags = ['First', 'Second', 'Third'].map(
  (label): SearchEntity => ({ id: `hashtag-${label}`, type: 'hashtag', label }),
)

export function AutoCompleteSection() {
  // Entries may be of other types than users, so the count below filters by type.
  const [members, setMembers] = useState<SearchEntity[]>([])
  // Starts locked. The picker's change callback unlocks it, and nothing here locks it again until
  // the section is mounted anew.
  const [isLocked, setLocked] = useState(true)
  return (
    <Section title="Pickers">
      <AsyncSearchAutoComplete
        label="Members"
        type={SearchEntityType.user}
        multiple
        allowPaste
        value={members}
        onStateChange={setMembers}
      />
      <T6 as="output">{members.filter(({ type }) => type === 'user').length} members</T6>
      <AsyncSearchAutoComplete label="One member or group" type={SearchEntityType.userAndGroup} />
      <AsyncSearchAutoComplete label="Rooms, or new ones" type={SearchEntityType.room} multiple allowCreateOption />
      <AutoComplete label="In order" multiple sortable options={tags} defaultValue={tags} />
      <AutoComplete
        label="Locked room"
        disabled={isLocked}
        allowChangeOption
        changeOptionCallback={() => setLocked(false)}
        options={[room]}
        defaultValue={[room]}
      />
      <AutoComplete label="Up to three of a thousand" multiple limitSelectOption={3} limitTags={2} options={groups} />
    </Section>
  )
}
