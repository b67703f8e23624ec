/*
 * Converts the items of a data set between their stored shape and the entities of the search box,
 * and builds the function that sorts what a search finds. Both ways into an entity go through
 * toEntity, so the value is text there even where the post stores a number.
 */
import { orderBy } from 'es-toolkit/array'
import { getSearchDataEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import type { SavedEntities } from '../useChosenEntities'

export interface DataItem {
  name?: string | null
  value: string | number
}

const toEntity = ({ name, value }: DataItem) => getSearchDataEntity({ name, value: String(value) })

export const dataForm: SavedEntities<DataItem[]> = {
  toText: ({ typeSpecificProps }) => typeSpecificProps.value,
  // Only the value is known here, so it serves as the name too.
  fromText: (value) => toEntity({ name: value, value }),
  fromSaved: (saved) => saved.map(toEntity),
}

export interface DataOrder {
  orderByValue?: boolean | null
  order?: 'asc' | 'desc' | null
  orderAsNumber?: boolean | null
}

/** How the form sorts the items, if it does. Those whose value is no number come last. */
export function getDataOrder({ orderByValue, order, orderAsNumber }: DataOrder) {
  if (!orderByValue) return undefined
  const readValue = ({ typeSpecificProps }: SearchEntity) => {
    const value = String(typeSpecificProps?.value ?? '')
    // Leading digits are enough: "12b" counts as 12, while "b" gives NaN.
    return orderAsNumber ? Number.parseInt(value, 10) : value
  }
  return (found: SearchEntity[]) => orderBy(found, [readValue], [order === 'desc' ? 'desc' : 'asc'])
}
