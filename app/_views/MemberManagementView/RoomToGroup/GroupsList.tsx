/*
 * Holds the chosen room and mounts the tools for its groups below the picker.
 */
import { Fragment, useState } from 'react'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { AddGroup } from './AddGroup'
import { LinkedGroups } from './LinkedGroups'
import { RoomAutoComplete } from './RoomAutoComplete'

export function GroupsList() {
  const [chosen, setChosen] = useState<SearchEntity[]>([])
  // Without a choice this is Number(undefined), which is NaN and falsy, so nothing is read for a
  // room yet.
  const roomId = Number(chosen[0]?.typeSpecificProps.id)
  return (
    <>
      <RoomAutoComplete value={chosen} onChange={setChosen} />
      {!!roomId && (
        // what was picked for one room is not meant for the next
        <Fragment key={roomId}>
          <AddGroup roomId={roomId} />
          <LinkedGroups roomId={roomId} />
        </Fragment>
      )}
    </>
  )
}
