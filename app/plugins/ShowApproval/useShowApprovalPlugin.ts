import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** Whether the open post is one of those that somebody approves: of these rooms and, at the same time, of these forms. */
export function useShowApprovalPlugin() {
  const [plugin] = usePlugins({ type: PluginType.ShowApproval }).data
  const post = usePostContextState(({ saved }) => saved)
  const { roomIds, formIds } = plugin?.typeSpecificProps ?? {}
  const holds = (ids: unknown, id?: number) => Array.isArray(ids) && ids.includes(id)
  return { isShowApprovalPluginActive: holds(roomIds, post?.room?.id) && holds(formIds, post?.form?.id), post }
}
