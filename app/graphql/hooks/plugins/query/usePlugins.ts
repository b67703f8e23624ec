import { useCallback, useMemo } from 'react'
import type { GetPluginsQuery } from '~/graphql/gql/generated'
import { GET_PLUGINS } from '~/graphql/gql/src/plugins/query/getPlugins'
import { useSharedQuery } from '~/graphql/polyfill/useSharedQuery'
import { enumeration } from '~/types/enumeration'
import type { PluginType } from '../PluginType'

export type Plugin = NonNullable<GetPluginsQuery['getPlugins']>[number]

/** The posts that a plugin acts on: all, or those of one room or of one form, whose id its settings have under this name. */
export const PluginTarget = enumeration('allPosts', 'roomId', 'formId')

interface PostPlace {
  roomId?: number | null
  formId?: number
}

function isForPost({ typeSpecificProps }: Plugin, post: PostPlace) {
  const target = typeSpecificProps?.type || PluginTarget.allPosts
  // Administrators type the ids. Private posts belong to room 0, which an empty text would mean, too.
  const isMeant = (id?: number | null) => !!id && Number(typeSpecificProps[target]) === id
  if (target === PluginTarget.roomId) return isMeant(post.roomId)
  if (target === PluginTarget.formId) return isMeant(post.formId)
  return target === PluginTarget.allPosts
}

/** The plugins of one type that are for the member. All who ask share one answer. */
export function usePlugins({ type }: { type?: PluginType }) {
  const { loading, error, data: answer, refetch } = useSharedQuery(GET_PLUGINS)
  const data = useMemo(() => (answer?.getPlugins ?? []).filter((plugin) => plugin.type === type), [answer, type])
  const getAvailablePlugin = useCallback(
    (post: PostPlace) => data.find((plugin) => isForPost(plugin, post)) ?? null,
    [data],
  )
  return { loading, error, data, refetch, isPluginActive: data.length > 0, getAvailablePlugin }
}
