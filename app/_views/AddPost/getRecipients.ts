import { generateUnknownOption } from '~/_components/AutoComplete/autoCompleteCallbacks'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { getSearchUserEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { EntityType } from '~/types/typesIndex'

/** The recipients' place among what pickers have chosen. */
export const RECIPIENTS = 'privatePostRecipients'

/** What is sent has no names in it: they come from what was chosen, saved or pre-filled. */
export function getRecipients({ state, lastSaved, preFilledPost, chosenEntities }: PostContextState): SearchEntity[] {
  const chosen = chosenEntities[RECIPIENTS] ?? []
  const known = [lastSaved, preFilledPost].flatMap((post) => post?.privatePostRecipients ?? [])
  return [
    ...(state.recipientUserIds ?? []).map(
      (id) =>
        chosen.find(({ type, typeSpecificProps }) => type === EntityType.user && typeSpecificProps.id === id) ??
        getSearchUserEntity({ ...known.find((recipient) => recipient.id === id), id }),
    ),
    ...(state.recipientEmails ?? []).map(generateUnknownOption),
  ]
}
