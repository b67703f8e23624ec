import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { type PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** The first plugin of a type whose settings aim it at the post around. */
export function useTargetedPlugin(type: PluginType) {
  const { getAvailablePlugin } = usePlugins({ type })
  const { hasPost, roomId, formId } = usePostContextState(({ saved }) => ({
    hasPost: !!saved,
    roomId: saved?.room?.id ?? saved?.roomId,
    formId: saved?.form?.id,
  }))
  return hasPost ? getAvailablePlugin({ roomId, formId }) : null
}
