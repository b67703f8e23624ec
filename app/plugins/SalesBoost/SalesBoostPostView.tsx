import { lazyPart } from 'kits/loaders/lazyPart'
import { useSalesBoostPlugin } from './useSalesBoostPlugin'

const SalesBoostPostViewContent = lazyPart(() => import('./SalesBoostPostViewContent'), null, { isOptional: true })

/** The presentation of a sales listing. */
export const SalesBoostPostView = ({ postId }: { postId: number }) =>
  useSalesBoostPlugin().isSalesBoostPluginActive && <SalesBoostPostViewContent postId={postId} />
