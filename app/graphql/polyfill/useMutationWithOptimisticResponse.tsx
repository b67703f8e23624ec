import { CombinedGraphQLErrors, type ErrorLike, type OperationVariables, type TypedDocumentNode } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { type DocumentNode, getOperationAST } from 'graphql'
import { Toast, ToastVariant, useSnackbar } from 'kits/toasts/toastIndex'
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
  const { enqueueSnackbar } = useSnackbar()
  const [execute, state] = useMutation<Data, Variables>(document, {
    ...options,
    onError(error) {
      const text = (
        <>
          <div>An error occurred when trying to "{nameOf(error, document)}".</div>
          <div>Your changes have been reverted.</div>
        </>
      )
      enqueueSnackbar(text, {
        anchorOrigin: { vertical: 'bottom', horizontal: 'center' },
        content: (key, message) => <Toast id={key} text={message} variant={ToastVariant.error} />,
      })
    },
  })
  const run = useCallback(
    (...runOptions: Parameters<typeof execute>) =>
      execute(...runOptions).catch((error: ErrorLike) => ({ data: undefined, error })),
    [execute],
  )
  return [run, state] as const
}
