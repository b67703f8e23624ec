import { useCallback, useMemo } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'
import { type DataItem, orderDataItems, readDataItems, writeDataItems } from './dataSet'

export function DatasetSelectAddEditMode({
  label,
  options,
  required,
  padded,
  chosen,
  ...props
}: FieldFaceProps<string, DataItem[]>) {
  const { savedValue } = props
  const [value, change] = useFieldValue(props)
  const items = useMemo(() => chosen ?? readDataItems(value, savedValue), [chosen, value, savedValue])
  const order = useCallback((found: SearchEntity[]) => orderDataItems(found, options ?? {}), [options])
  return (
    <AsyncSearchAutoComplete
      label={label?.input}
      required={!!required}
      padded={padded}
      type={SearchEntityType.dataSet}
      typeSpecificFilters={{ data_set_id_i: options?.data_set_id }}
      multiple
      limitSelectOption={Number(options?.limit) || -1}
      orderFunction={order}
      value={items}
      onStateChange={(next) => change(writeDataItems(next), next)}
    />
  )
}
