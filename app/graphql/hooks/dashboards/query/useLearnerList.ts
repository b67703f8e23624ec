import type { TypedDocumentNode } from '@apollo/client'
import type { GetAdminTrainingLearnersPaginatedQuery, TrainingInput } from '~/graphql/gql/generated'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

type LearnerList = GetAdminTrainingLearnersPaginatedQuery['getAdminTrainingLearnersPaginated']

export interface LearnerFilters {
  query: string
  completeness: string
  /** Texts by the key of the profile field that they are looked for in. */
  fieldFilters: Record<string, string>
}

/** Learners, each with how many of their courses are complete. */
export function useLearnerList<Data extends Record<string, LearnerList>>(
  document: TypedDocumentNode<Data, { input: TrainingInput }>,
  { query, completeness, fieldFilters }: LearnerFilters,
) {
  const { stringifyJSON } = useStringifyJSON()
  const { answer, ...rest } = usePagedQuery(document, {
    input: { query, completeness, fieldFilters: stringifyJSON(fieldFilters) },
    list: 'learners',
    fetchPolicy: 'cache-and-network',
  })
  return { ...rest, data: answer?.learners ?? undefined }
}
