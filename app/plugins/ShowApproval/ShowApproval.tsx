import { lazyPart } from 'kits/loaders/lazyPart'
import { useShowApprovalPlugin } from './useShowApprovalPlugin'

const ShowApprovalContent = lazyPart(() => import('./ShowApprovalContent'), null, { isOptional: true })

/** Lets a post appear that waits for that, where the tenant has a plugin for it. */
export function ShowApproval() {
  const { isShowApprovalPluginActive, post } = useShowApprovalPlugin()
  return isShowApprovalPluginActive && post && <ShowApprovalContent postId={post.id} />
}
