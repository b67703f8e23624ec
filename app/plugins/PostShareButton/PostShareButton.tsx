import { lazyPart } from 'kits/loaders/lazyPart'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

const PostShareButtonContent = lazyPart(
  () => import('./PostShareButtonContent'),
  <div style={{ height: '2.5rem' }} />, // as high as the button: the text below is read by then
  { isOptional: true },
)

/** Mails a post to somebody outside, where the tenant has a plugin for that. */
export function PostShareButton() {
  const [plugin] = usePlugins({ type: PluginType.PostShareButton }).data
  const post = usePostContextState(({ saved }) => saved)
  if (!plugin || !post?.shareable || !post.shareUrl) return null
  const ofRoom = post.room?.id
  const isMeant = (plugin.typeSpecificProps?.roomId ?? ofRoom) === ofRoom
  return isMeant && <PostShareButtonContent title={post.content?.title ?? ''} address={post.shareUrl} />
}
