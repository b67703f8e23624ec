import { lazyPart } from 'kits/loaders/lazyPart'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

const RoomDescriptionLinksContent = lazyPart(
  () => import('./RoomDescriptionLinksContent'),
  <div style={{ height: '5rem' }} />, // as high as the links
  { isOptional: true },
)

/** Leads to the posts in a room that have to do with the member, where the tenant has a plugin for that. */
export function RoomDescriptionLinks({ roomId }: { roomId: string }) {
  const [plugin] = usePlugins({ type: PluginType.RoomDescriptionLinks }).data
  const { roomId: ofPlugin, formId } = plugin?.typeSpecificProps ?? {}
  return ofPlugin === Number.parseInt(roomId, 10) && <RoomDescriptionLinksContent roomId={ofPlugin} formId={formId} />
}
