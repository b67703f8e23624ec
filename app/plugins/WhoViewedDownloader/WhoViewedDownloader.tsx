import { lazyPart } from 'kits/loaders/lazyPart'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { enumeration } from '~/types/enumeration'

export const ShowOnPostType = enumeration('all', 'roomId')

const WhoViewedDownloaderContent = lazyPart(() => import('./WhoViewedDownloaderContent'), null, { isOptional: true })

function Downloader() {
  const [plugin] = usePlugins({ type: PluginType.WhoViewedDownloader }).data
  const ofRoom = usePostContextState(({ saved }) => saved?.room?.id)
  if (!plugin) return null

  const { showOnPost = ShowOnPostType.all, roomId, modalLabel } = plugin.typeSpecificProps ?? {}
  const isMeant =
    showOnPost === ShowOnPostType.roomId ? !!ofRoom && Number(roomId) === ofRoom : showOnPost === ShowOnPostType.all
  return isMeant && <WhoViewedDownloaderContent modalLabel={modalLabel} />
}

interface WhoViewedDownloaderProps {
  /** The place is right: beside the readers of the post itself. */
  shouldShow: boolean
}

/** Has the list of a post's viewers mailed, where the tenant has a plugin for that. Each comment has such a place, too. */
export const WhoViewedDownloader = ({ shouldShow }: WhoViewedDownloaderProps) => shouldShow && <Downloader />
