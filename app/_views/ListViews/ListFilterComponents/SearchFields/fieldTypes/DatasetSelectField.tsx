/*
 * Picks entries of the data set that the field's options name, and stores their values as one
 * text. The picked entries themselves are kept in local state, because the search holds only the
 * values, from which the entries can't be shown.
 */
import { ownValue } from 'kits/react-tools/ownValue'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import type { SearchFieldProps } from '../SearchFieldProps'

/**
 * One array for all renders, so an empty picker gets the same reference each time.
 */
const none: SearchEntity[] = []
const write = (picked: SearchEntity[]) => picked.map(({ typeSpecificProps }) => typeSpecificProps.value).join(' || ')

/** Shows only what was picked in it: the names of other entries aren't known. */
export function DatasetSelectField({ name, label, options, activeFields, onChange }: SearchFieldProps) {
  const [picked, setPicked] = useState(none)
  const pick = (next: SearchEntity[]) => {
    setPicked(next)
    onChange({ name, value: write(next) })
  }
  // The picks count only while they still spell the value in the search. If that is changed
  // elsewhere, say from "a || b" to "a", the picker shows nothing.
  return (
    <AsyncSearchAutoComplete
      label={label}
      type={SearchEntityType.dataSet}
      typeSpecificFilters={{ data_set_id_i: options?.data_set_id ?? 0 }}
      multiple
      value={write(picked) === ownValue(activeFields, name) ? picked : none}
      onStateChange={pick}
    />
  )
}
