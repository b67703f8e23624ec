import { lazyPart } from 'kits/loaders/lazyPart'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { PROPERTY_SALES } from './useSalesBoostPlugin'

const SalesBoostRoomViewContent = lazyPart(() => import('./SalesBoostRoomViewContent'), null, { isOptional: true })

/** The figures of a room with sales listings; `roomId` as the route gives it. */
export function SalesBoostRoomView({ roomId }: { roomId: string }) {
  const { isPluginActive } = usePlugins({ type: PluginType.SalesBoost })
  const { folders } = useRoom({ roomId: Number.parseInt(roomId, 10) }).data
  const hasListings = folders?.some(({ form }) => form?.type === PROPERTY_SALES)
  return isPluginActive && hasListings && <SalesBoostRoomViewContent roomId={roomId} />
}
