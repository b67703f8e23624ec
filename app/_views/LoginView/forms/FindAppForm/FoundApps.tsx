/*
 * Shows the tenants found for a member as buttons, one below the other, in a list that scrolls
 * once it is taller than 10rem. With more than three of them a search field appears, and its text
 * narrows the list by app name or domain name.
 */
import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'
import type { AppSite } from '~/graphql/hooks/session/SessionResult'
import { FormDescription } from '../FormDescription'
import { SelectAppButton } from './SelectAppButton'

const Block = styled('div')({
  animation: 'found-apps-appear 250ms',
  '@keyframes found-apps-appear': { from: { opacity: 0 } },
})
const List = styled('div')({
  boxSizing: 'border-box',
  maxHeight: '10rem',
  // room for the ring around a button in focus
  padding: '0.375rem 0',
  marginTop: '-0.375rem',
  overflowY: 'auto',
  textAlign: 'center',
})

/** The tenants that know a member; each leads there. */
export function FoundApps({ apps }: { apps: AppSite[] }) {
  const [search, setSearch] = useState('')
  const [searched, setSearched] = useState(apps)
  // A new array empties the search during the render, so new tenants are never shown through an
  // old search. The comparison is by identity: a parent that builds the array afresh on each
  // render would wipe what was typed.
  if (apps !== searched) {
    setSearched(apps)
    setSearch('')
  }
  const wanted = search.toLowerCase()
  // An empty search keeps all tenants, since each string includes the empty one. A missing name
  // counts as empty.
  const found = apps.filter((app) =>
    [app.app_name, app.domain_name].some((text) => (text ?? '').toLowerCase().includes(wanted)),
  )
  return (
    <Block>
      <FormDescription role="status">
        <Translate id="find_app_list_label" />
      </FormDescription>
      {apps.length > 3 && (
        <DebouncedInput
          placeholder="Search associated apps"
          aria-label="Search associated apps"
          value={search}
          onChange={setSearch}
          delay={500}
          // would look for the member once more
          onKeyDown={(event) => event.key === 'Enter' && event.preventDefault()}
        />
      )}
      <List>
        {found.map((app) => (
          <SelectAppButton key={app.id} domain={app} />
        ))}
      </List>
    </Block>
  )
}
