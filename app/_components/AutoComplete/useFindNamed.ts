import { type SearchEntity, useLazySearch } from '~/graphql/hooks/search/searchHooksIndex'
import { EntityType, type SearchEntityType } from '~/types/typesIndex'
import { isOptionDefined } from './autoCompleteCallbacks'

/** What was typed or pasted, but for the sign that mentions begin with. */
export const typedName = ({ label }: SearchEntity) => (label ?? '').replace(/^@/, '')

/** Finds what a chosen text names: pickers compare what is pasted only with what they have loaded by then. */
export function useFindNamed(type: SearchEntityType) {
  const { search } = useLazySearch({ type })
  return async (entity: SearchEntity) => {
    if (entity.type !== EntityType.unknown) return entity
    const text = typedName(entity)
    const { searchWithPagination } = await search(text)
    return searchWithPagination?.results?.find((option) => isOptionDefined(option, text))
  }
}
