import { useMemo } from 'react'
import { type SearchEntity, useLazySearch } from '~/graphql/hooks/search/searchHooksIndex'
import type { SearchEntityType } from '~/types/typesIndex'
import { AutoComplete, type AutoCompleteProps } from './AutoComplete'

interface AsyncSearchAutoCompleteProps extends AutoCompleteProps {
  type: SearchEntityType
  typeSpecificFilters?: Record<string, unknown>
  /** Only what belongs to this room. */
  roomId?: number
  roomOwnersOnly?: boolean
  /** Puts what was found in order: all of it is read before it shows. */
  orderFunction?: (found: SearchEntity[]) => SearchEntity[]
}

const none: never[] = []

/** A picker of what the server finds by the typed text. */
export function AsyncSearchAutoComplete({
  type,
  typeSpecificFilters,
  roomId,
  roomOwnersOnly,
  orderFunction,
  suppressionList = none,
  defaultValue = none,
  onFocus,
  ...rest
}: AsyncSearchAutoCompleteProps) {
  const { search, fetchMore, data, loading, error } = useLazySearch({
    type,
    typeSpecificFilters,
    isWhole: !!orderFunction,
    ...(roomId && { roomId, roomOwnersOnly }),
  })
  const options = useMemo(() => (orderFunction ? orderFunction(data) : data), [data, orderFunction])
  // what fails is told in the list
  const searchFor = (text: string) => void search(text).catch(() => {})
  return (
    <AutoComplete
      async
      options={options}
      loading={loading}
      hasFailed={!!error}
      fetchMore={fetchMore}
      suppressionList={suppressionList}
      defaultValue={defaultValue}
      onInputChange={(_, text) => searchFor(text)}
      {...rest}
      onFocus={(event) => {
        searchFor(event.target.value.trim())
        onFocus?.(event)
      }}
    />
  )
}
