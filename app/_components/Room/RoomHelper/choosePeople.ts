import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { cleanSearchEntities } from './cleanSearchEntities'

/** Those who are to join a room, and those who are to own it. */
export interface People {
  owners: SearchEntity[]
  members: SearchEntity[]
}

const without = (entities: SearchEntity[], others: SearchEntity[]) =>
  cleanSearchEntities(
    entities,
    others.map(({ id }) => id),
  )

// Nobody is both: the latest choice wins.
export const withOwners = <Chosen extends People>(chosen: Chosen, owners: SearchEntity[]) => ({
  ...chosen,
  owners,
  members: without(chosen.members, owners),
})
export const withMembers = <Chosen extends People>(chosen: Chosen, members: SearchEntity[]) => ({
  ...chosen,
  members,
  owners: without(chosen.owners, members),
})
