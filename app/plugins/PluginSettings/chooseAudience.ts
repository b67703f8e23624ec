import { isEqual, sortBy } from 'es-toolkit'
import { getSearchUserOrUserGroupEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import type { AudienceEntry, AudienceRules } from './pluginValues'

// What is put back is as it was stored, to the letter: then there is nothing to save.

/** Other choices than `custom` only hide the lists. */
export function chooseSecurity(held: AudienceRules, stored: AudienceRules | undefined, security: string) {
  if (security === 'custom') return { security, includeUserGroupIds: [], excludeUserGroupIds: [] }
  return security === stored?.security ? stored : { ...held, security }
}

/** Nothing for what is neither member nor group: no picker shows that. */
const optionIdOf = (entry: AudienceEntry) => getSearchUserOrUserGroupEntity(entry)?.id

/** The entries after a choice in their picker. Those that it doesn't show stay. */
export function chooseEntries(held: AudienceEntry[], stored: AudienceEntry[], chosen: SearchEntity[]) {
  const entries = chosen.map(
    ({ id, type, typeSpecificProps }): AudienceEntry =>
      stored.find((entry) => optionIdOf(entry) === id) ?? { ...typeSpecificProps, type },
  )
  const others = held.filter((entry) => !optionIdOf(entry))
  const placeOf = (entry: AudienceEntry) => stored.findIndex((each) => isEqual(each, entry)) >>> 0 // new ones come last
  return sortBy([...others, ...entries], [placeOf])
}
