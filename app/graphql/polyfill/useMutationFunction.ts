import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { useLatest } from 'kits/react-tools/useLatest'
import { useCallback } from 'react'

type RunOptions<Data, Variables extends OperationVariables> = useMutation.MutationFunctionOptions<Data, Variables> & {
  variables: Variables
}

/**
 * A mutation as a function with arguments of its own, out of which `toOptions` makes the options of each run. The
 * function keeps its identity and sends what the latest rendering says.
 */
export function useMutationFunction<Data, Variables extends OperationVariables, Arguments extends unknown[]>(
  document: TypedDocumentNode<Data, Variables>,
  toOptions: (...given: Arguments) => RunOptions<NoInfer<Data>, NoInfer<Variables>>,
) {
  const [mutate, { loading, error, data }] = useMutation<Data, Variables>(document)
  const latest = useLatest(toOptions)
  const run = useCallback(
    (...given: Arguments) => mutate(...([latest.current(...given)] as Parameters<typeof mutate>)),
    [mutate, latest],
  )
  return [run, { loading, error, data }] as const
}
