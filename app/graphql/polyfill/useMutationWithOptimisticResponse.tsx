import { CombinedGraphQLErrors, type ErrorLike, type OperationVariables, type TypedDocumentNode } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { type DocumentNode, getOperationAST } from 'graphql'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'

const nameOf = (error: ErrorLike, mutation: DocumentNode) =>
  (CombinedGraphQLErrors.is(error) && error.errors[0]?.path?.[0]) ||
  getOperationAST(mutation)?.name?.value ||
  'modify content'

/**
 * A mutation that shows its outcome before the server confirms it. When the server refuses, the cache takes the change
 * back and one toast tells the member; the run then resolves without data, so no caller needs a failure branch.
 */
export function useMutationWithOptimisticResponse<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options?: useMutation.Options<Data, Variables>,
) {
  const { enqueueError } = useErrorSnackbar()
  const [execute, state] = useMutation<Data, Variables>(document, {
    ...options,
    onError(error) {
      enqueueError(
        <>
          <div>An error occurred when trying to "{nameOf(error, document)}".</div>
          <div>Your changes have been reverted.</div>
        </>,
      )
    },
  })
  const run = useCallback(
    (...runOptions: Parameters<typeof execute>) =>
      execute(...runOptions).catch((error: ErrorLike) => ({ data: undefined, error })),
    [execute],
  )
  return [run, state] as const
}
