import { orderBy } from 'es-toolkit/array'
import { getSearchDataEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

export interface DataItem {
  name?: string | null
  value: string | number
}

const toEntity = ({ name, value }: DataItem) => getSearchDataEntity({ name, value: String(value) })

/** The written form has only values; `known` items have names for them. */
export function readDataItems(value?: string | DataItem[] | null, known?: DataItem[] | null): SearchEntity[] {
  if (!value) return []
  if (typeof value !== 'string') return value.map(toEntity)
  return value
    .split(',')
    .map((each) => toEntity(known?.find((item) => String(item.value) === each) ?? { name: each, value: each }))
}

export const writeDataItems = (items: SearchEntity[]) =>
  items.map(({ typeSpecificProps }) => typeSpecificProps.value).join(',')

export interface DataOrder {
  orderByValue?: boolean | null
  order?: 'asc' | 'desc' | null
  orderAsNumber?: boolean | null
}

/** Items whose value is no number come last. */
export function orderDataItems(found: SearchEntity[], { orderByValue, order, orderAsNumber }: DataOrder) {
  if (!orderByValue) return found
  const readValue = ({ typeSpecificProps }: SearchEntity) => {
    const value = String(typeSpecificProps?.value ?? '')
    return orderAsNumber ? Number.parseInt(value, 10) : value
  }
  return orderBy(found, [readValue], [order === 'desc' ? 'desc' : 'asc'])
}
