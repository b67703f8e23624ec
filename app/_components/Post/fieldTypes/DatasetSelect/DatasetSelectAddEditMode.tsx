/*
 * Lets the writer search a data set and choose several of its items. useChosenEntities converts
 * between the stored value and the entities of the search box by way of dataForm, while the
 * field's options supply the data set, the limit and the order.
 */
import { useMemo } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { SearchEntityType } from '~/types/typesIndex'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useChosenEntities } from '../useChosenEntities'
import { type DataItem, dataForm, getDataOrder } from './dataSet'

export function DatasetSelectAddEditMode({
  label,
  options,
  required,
  padded,
  ...props
}: FieldFaceProps<string, DataItem[]>) {
  const [items, choose] = useChosenEntities(props, dataForm)
  // Stays the same function until the options change, and is undefined if they ask for no order.
  const order = useMemo(() => getDataOrder(options ?? {}), [options])
  // A limit of "3" is passed on as 3; one that is missing, below 1 or unreadable becomes -1.
  return (
    <AsyncSearchAutoComplete
      label={label?.input}
      required={!!required}
      padded={padded}
      type={SearchEntityType.dataSet}
      typeSpecificFilters={{ data_set_id_i: options?.data_set_id }}
      multiple
      limitSelectOption={Number(options?.limit) >= 1 ? Number(options?.limit) : -1}
      orderFunction={order}
      value={items}
      onStateChange={choose}
    />
  )
}
