import { lazyPart } from 'kits/loaders/lazyPart'
import type { OpenPostProps } from './OpenPost'
import { PostPlace } from './PostPlace'

/** Lists come first: whoever shows one fetches this while the page has nothing else to do. */
export const LazyOpenPost = lazyPart<OpenPostProps>(
  () => import('./OpenPost'),
  ({ post }) => <PostPlace post={post} />,
)
