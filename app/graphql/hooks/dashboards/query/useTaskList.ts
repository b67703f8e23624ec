import type { TypedDocumentNode } from '@apollo/client'
import type { taskListFragment } from '~/graphql/gql/generated'
import { useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'

export type TaskRecord = NonNullable<taskListFragment['posts']>[number]

/** Tasks by the filter text that they are asked for with. */
export function useTaskList<
  Data extends Record<string, taskListFragment | null>,
  Input extends { filterString?: string | null },
>(document: TypedDocumentNode<Data, { input: Input }>) {
  const [getTasks, { answer, fetchMore: fetchMoreTasks, ...rest }] = useLazyPagedQuery(document, {
    list: 'posts',
  })
  return { ...rest, getTasks, fetchMoreTasks, data: answer?.posts ?? undefined }
}
