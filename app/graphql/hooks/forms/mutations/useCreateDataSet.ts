/*
 * Creates a data set by name. With no list to compare, `createOnce` gets a search for the name and
 * an exact match on it, since a search finds similar names, too.
 */
import { CREATE_DATA_SET } from '~/graphql/gql/src/forms/mutation/createDataSet'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { SearchEntityType } from '~/types/typesIndex'
import { findByName } from './findByName'

export function useCreateDataSet() {
  const createOnce = useCreateOnce(findByName(SearchEntityType.dataSetName), ({ name }, sent) => name === sent.name)
  const [createDataSet, state] = useChange((client, { name }: { name: string }) =>
    createOnce({ name }, () => sendChange(client, CREATE_DATA_SET, { name })),
  )
  return { createDataSet, ...state }
}
