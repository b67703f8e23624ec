/*
 * Keeps the searches that members save and turns their query strings into labelled values.
 * Resolvers that look up a search go through ofMember, which passes over searches of others and
 * unsubscribed ones, and savedSearchFor adds the readable form to what is sent back. All of them
 * work on the shared list data.savedSearches, from which nothing is removed here: unsubscribing
 * only clears a flag.
 */
import { mapKeys } from 'es-toolkit/object'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { SavedSearch } from '../../data/savedSearches.ts'
import { now } from '../../now.ts'
import { readSearch } from './searchedValues.ts'

interface SavedSearchArguments {
  input: { id?: number | string | null; name?: string | null; searchValue?: string | null }
}

const labels: Record<string, string> = {
  adv_has_file: 'File attachment',
  adv_has_image: 'Image attachment',
  adv_has_video: 'Video attachment',
  adv_members: 'Members',
  adv_loops: 'Rooms',
  adv_include_archived: 'Include archived posts',
  adv_start: 'Start date',
  adv_end: 'End date',
  adv_search_disabled: 'Include disabled members',
  badgeId: 'Badge',
}

export const savedSearches = ({ data }: TenantContext) => {
  /** What is searched for, for members to read. */
  function describe(searchValue: string) {
    // If form 3 exists, "q=tea&form_id_i=3&adv_has_image=1" gives the keyword "tea", the name of
    // that form, "Image attachment" with "1", and "Most recent". Without form_id_i the number is
    // NaN, which fits no form.
    const { q: keyword, form_id_i: formId, adv_sort_relevance: isByRelevance, ...others } = readSearch(searchValue)
    const form = data.forms.find(({ id }) => id === Number(formId))
    // The fixed labels win over those of the form's fields, and a name that neither knows stays as
    // it is.
    const labelOf = (name: string) =>
      labels[name] ?? form?.fields.find((field) => field.name === name)?.label.search ?? name
    return {
      ...mapKeys(others, (_, name) => labelOf(name)),
      keyword,
      selectedForm: form?.name,
      'Sort by': isByRelevance ? 'Most relevant' : 'Most recent',
    }
  }
  const savedSearchFor = (search: SavedSearch) => ({
    ...search,
    params: search.searchValue,
    typeSpecificProps: describe(search.searchValue),
  })
  const ofMember = (memberId: number) =>
    data.savedSearches.filter(({ userId, subscribed }) => subscribed && userId === memberId)

  return {
    getSavedSearches: (_: unknown, { userId }: Caller) => ofMember(userId).map(savedSearchFor),
    // A given id decides alone. Otherwise the text must be equal, so the same parameters in
    // another order find nothing.
    getSavedSearch({ input: { id, searchValue } }: SavedSearchArguments, { userId }: Caller) {
      const found = ofMember(userId).find((search) =>
        id ? search.id === Number(id) : search.searchValue === searchValue,
      )
      return found && savedSearchFor(found)
    },
    subscribeToSearch({ input: { name, searchValue } }: SavedSearchArguments, { userId }: Caller) {
      if (!name) throw new GraphQLError('A saved search needs a name')
      // Unsubscribed entries count too: with 3 in the list the new one gets 4, even if one of them
      // is unsubscribed.
      const id = data.savedSearches.length + 1
      const saved = { id, userId, name, searchValue: searchValue ?? '', subscribed: true, createdTimestamp: now() }
      data.savedSearches.push(saved)
      return savedSearchFor(saved)
    },
    unsubscribeFromSearch({ input: { id } }: SavedSearchArguments, { userId }: Caller) {
      const found = ofMember(userId).find((search) => search.id === Number(id))
      if (!found) throw new GraphQLError('There is no such search')
      found.subscribed = false
      return savedSearchFor(found)
    },
  }
}
