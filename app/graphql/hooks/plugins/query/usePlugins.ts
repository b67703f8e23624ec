import { useQuery } from '@apollo/client/react'
import { useCallback, useMemo } from 'react'
import type { GetPluginsQuery } from '~/graphql/gql/generated'
import { GET_PLUGINS } from '~/graphql/gql/src/plugins/query/getPlugins'
import { withoutNulls } from '~/graphql/polyfill/withoutNulls'
import type { PluginType } from '../PluginType'

export type Plugin = NonNullable<GetPluginsQuery['getPlugins']>[number]

interface PostPlace {
  roomId?: number | null
  form?: { id: number } | null
}

/** Whether a plugin's settings let it act on a post: on all posts, on those of one room or on those of one form. */
function isForPost({ typeSpecificProps }: Plugin, post: PostPlace) {
  const target = typeSpecificProps?.type || 'allPosts'
  if (target === 'roomId') return parseInt(typeSpecificProps.roomId, 10) === post.roomId
  if (target === 'formId') return parseInt(typeSpecificProps.formId, 10) === post.form?.id
  return target === 'allPosts'
}

/** The plugins of one type that are for the member. All who ask share one answer. */
export function usePlugins({ type }: { type?: PluginType }) {
  const {
    loading,
    error,
    data: answer,
    refetch,
  } = useQuery(GET_PLUGINS, {
    notifyOnNetworkStatusChange: false, // a page that stands on a plugin must not make way for a loader meanwhile
  })
  const data = useMemo(() => withoutNulls(answer?.getPlugins).filter((plugin) => plugin.type === type), [answer, type])
  const getAvailablePlugin = useCallback(
    (post: PostPlace) => data.find((plugin) => isForPost(plugin, post)) ?? null,
    [data],
  )
  return { loading, error, data, refetch, isPluginActive: data.length > 0, getAvailablePlugin }
}
