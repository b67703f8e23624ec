import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { type PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** The first plugin of a type whose settings aim it at the post around. */
export function useTargetedPlugin(type: PluginType) {
  const { getAvailablePlugin } = usePlugins({ type })
  const post = usePostContextState(({ saved }) => saved)
  return post && getAvailablePlugin({ roomId: post.room?.id ?? post.roomId, form: post.form })
}
