/*
 * Translates between the search entities an author chooses and the prerequisites a post holds.
 * Both the written text and the saved entries lead to an entity through `altPostId` alone.
 */
import { getSearchAltPostIdEntity } from '~/graphql/hooks/search/searchHooksIndex'
import type { SavedEntities } from '../useChosenEntities'

export interface SavedPrerequisite {
  prereq_id?: number | null
  alt_post_id: string
  completed?: boolean | null
}

export const prerequisiteForm: SavedEntities<SavedPrerequisite[]> = {
  toText: ({ typeSpecificProps }) => typeSpecificProps.altPostId,
  fromText: (altPostId) => getSearchAltPostIdEntity({ altPostId }),
  fromSaved: (saved) => saved.map(({ alt_post_id }) => getSearchAltPostIdEntity({ altPostId: alt_post_id })),
}
