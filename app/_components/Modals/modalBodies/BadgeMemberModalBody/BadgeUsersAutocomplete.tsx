/*
 * Lets members be picked from a search limited to one badge and lists the picked ones below it.
 * The search box and the list share `chosen`: the box replaces it whenever its selection changes,
 * and a row takes its own entry out once it calls onRemove.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo, useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { BadgeUser } from './BadgeUser'

const List = styled('ul')({ margin: 0, padding: 0, listStyle: 'none' })

interface BadgeUsersAutocompleteProps {
  badgeId: number
  memberCount: number
}

/** Finds holders of the badge, and takes it from them. */
export function BadgeUsersAutocomplete({ badgeId, memberCount }: BadgeUsersAutocompleteProps) {
  // Entity ids carry a prefix, so a row that reports userId 12 drops the entry with the id
  // `user-12`.
  const [chosen, setChosen] = useState<SearchEntity[]>([])
  // Keeps the same filter object while badgeId stays the same, so the search isn't handed a new
  // one on each render.
  const onlyHolders = useMemo(() => ({ badgeId }), [badgeId])
  return (
    <div tabIndex={-1}>
      <AsyncSearchAutoComplete
        multiple
        hideSelected
        type={SearchEntityType.user}
        typeSpecificFilters={onlyHolders}
        label={`${memberCount} ${memberCount === 1 ? 'member' : 'members'}`}
        placeholder="Select member your would like to remove"
        value={chosen}
        onStateChange={setChosen}
      />
      <List>
        {chosen.map(({ id, typeSpecificProps }) => (
          <BadgeUser
            key={id}
            user={typeSpecificProps}
            badgeId={badgeId}
            onRemove={(userId) => setChosen((before) => before.filter((entity) => entity.id !== `user-${userId}`))}
          />
        ))}
      </List>
    </div>
  )
}
