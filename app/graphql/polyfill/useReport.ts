import type { TypedDocumentNode } from '@apollo/client'
import { useLazyQuery } from './useLazyQuery'

/** Has a report mailed. A cached answer would send no mail. */
export function useReport<Data, Input extends object>(document: TypedDocumentNode<Data, { input: Input }>) {
  const [run, { loading, error }] = useLazyQuery(document, { fetchPolicy: 'network-only' })
  const getReport = async (input: Input) => {
    await run({ variables: { input } })
    return true
  }
  return { getReport, loading, error }
}
