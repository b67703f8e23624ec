import type { TypedDocumentNode } from '@apollo/client'
import type { GetTasksAssignedToMeQuery } from '~/graphql/gql/generated'
import { type PagedFetchPolicy, useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'

type TaskList = GetTasksAssignedToMeQuery['getTasksAssignedToMe']
export type TaskRecord = NonNullable<NonNullable<TaskList>['posts']>[number]

/** Tasks by the filter text that they are asked for with. What is held shows at once, while the server is asked again. */
export function useTaskList<Data extends Record<string, TaskList>, Input extends { filterString?: string | null }>(
  document: TypedDocumentNode<Data, { input: Input }>,
  fetchPolicy: PagedFetchPolicy = 'cache-and-network',
) {
  const [getTasks, { answer, fetchMore: fetchMoreTasks, ...rest }] = useLazyPagedQuery(document, {
    list: 'posts',
    fetchPolicy,
  })
  return { ...rest, getTasks, fetchMoreTasks, data: answer?.posts ?? undefined }
}
