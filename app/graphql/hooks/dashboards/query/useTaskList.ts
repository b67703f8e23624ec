/*
 * Common ground for hooks that differ only in their document: they get posts, state and paging
 * back under the same names.
 */
import type { TypedDocumentNode } from '@apollo/client'
import type { GetTasksAssignedToMeQuery } from '~/graphql/gql/generated'
import { useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'

type TaskList = GetTasksAssignedToMeQuery['getTasksAssignedToMe']
export type TaskRecord = NonNullable<NonNullable<TaskList>['posts']>[number]

/** Tasks by the filter text that they are asked for with. */
export function useTaskList<Data extends Record<string, TaskList>, Input extends { filterString?: string | null }>(
  document: TypedDocumentNode<Data, { input: Input }>,
) {
  const [getTasks, { answer, fetchMore: fetchMoreTasks, ...rest }] = useLazyPagedQuery(document, {
    list: 'posts',
  })
  // No answer and null posts both come out as undefined, while an empty list stays [].
  return { ...rest, getTasks, fetchMoreTasks, data: answer?.posts ?? undefined }
}
