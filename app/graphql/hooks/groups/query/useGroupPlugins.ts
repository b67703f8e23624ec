/*
 * Reads a group's plugins through the paged query and passes its paging on beside `data`. It
 * doesn't listen to group changes, so those don't make it read again.
 */
import { GET_GROUP_PLUGINS } from '~/graphql/gql/src/groups/query/getGroupPlugins'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'

interface GroupPluginsOptions {
  groupId: number
  searchValue?: string
}

/** The plugins given to a group, page by page. */
export function useGroupPlugins({ groupId, searchValue = '' }: GroupPluginsOptions) {
  const { answer, ...rest } = usePagedQuery(GET_GROUP_PLUGINS, {
    input: { groupId, searchValue },
    list: 'plugins',
    fetchPolicy: 'cache-and-network',
  })
  return { ...rest, data: answer?.plugins ?? undefined }
}
