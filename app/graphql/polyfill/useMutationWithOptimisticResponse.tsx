import { CombinedGraphQLErrors, type ErrorLike, type OperationVariables, type TypedDocumentNode } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { type DocumentNode, type FieldNode, getOperationAST } from 'graphql'
import { getSessionKey } from 'kits/session-native/keyStore'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { createRefusal, failurePhrase, isRefusal } from '~/graphql/client/failurePhrase'
import { answerTo } from './useChange'
import { useRevertedToast } from './useRevertedToast'

const nameOf = (error: ErrorLike, mutation: DocumentNode) =>
  (CombinedGraphQLErrors.is(error) && error.errors[0]?.path?.[0]) ||
  getOperationAST(mutation)?.name?.value ||
  'modify content'

/** A refusal names what was refused; a failure of the line or of the server says whether to try again. */
function describe(error: ErrorLike, mutation: DocumentNode) {
  const phrase = failurePhrase(error)
  if (typeof phrase !== 'string' && !(phrase instanceof PhraseError)) return phrase
  const extraProps = { name: nameOf(error, mutation) }
  return { id: 'change_failed', defaultText: 'An error occurred when trying to "%{name}".', extraProps }
}

const withField = <Data,>(document: DocumentNode, record: object) => {
  const field = getOperationAST(document)?.selectionSet.selections[0] as FieldNode
  return { [field.name.value]: record } as Data
}

interface OwnOptions {
  /** After a failure: the changed record, where the server has it and only the answer got lost. Never rejects. */
  findOut?: (failure: unknown) => Promise<object | undefined>
}

/**
 * A mutation that shows its outcome before the server confirms it. When the server refuses, the cache takes the change back
 * and one toast tells the member; the run then resolves without data, so no caller needs a failure branch. An answer without
 * content is a refusal, too, unless `anyAnswer` marks the operation.
 */
export function useMutationWithOptimisticResponse<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  settings?: useMutation.Options<Data, Variables>,
) {
  const tellReverted = useRevertedToast()
  const { enqueueError } = useErrorSnackbar()
  const [execute, state] = useMutation<Data, Variables>(document, settings)
  const update = settings?.update
  const run = useCallback(
    async ({ findOut, ...options }: useMutation.MutationFunctionOptions<Data, Variables> & OwnOptions = {}) => {
      const given = { update, ...options } as useMutation.MutationFunctionOptions<Data, Variables>
      const checked: typeof given = {
        ...given,
        update(cache, result, about) {
          if (answerTo(document, result.data as Data)) given.update?.(cache, result, about)
        },
      }
      const session = getSessionKey()
      try {
        const answer = await execute(...([checked] as unknown as Parameters<typeof execute>))
        if (!answerTo(document, answer.data as Data)) throw createRefusal()
        return answer
      } catch (failure) {
        const found = await findOut?.(failure)
        if (found) return { data: withField<Data>(document, found) }
        const error = failure as ErrorLike
        // It may have taken long to find out: who has signed in since reads nothing of it.
        if (getSessionKey() !== session) return { data: undefined, error }
        const reason = <Translate {...describe(error, document)} />
        // Where nobody has looked, it may be done, and only its answer lost: the screen shows that soon (`readAfterLoss`).
        if (findOut || isRefusal(failure)) tellReverted(reason)
        else enqueueError(reason)
        return { data: undefined, error }
      }
    },
    [execute, document, update, tellReverted, enqueueError],
  )
  return [run, state] as const
}
