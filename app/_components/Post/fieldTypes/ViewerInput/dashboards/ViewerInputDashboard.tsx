import { lazyPart } from 'kits/loaders/lazyPart'
import { CardLoader } from 'kits/loaders/loaderIndex'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { useIsAllowedToEdit } from '~/_components/Post/useIsAllowedToEdit'
import type { ViewerInputOptions } from '../ViewerInputOptions'

export interface ViewerInputDashboardProps {
  post: Pick<SavedPost, 'id' | 'type'>
  options?: ViewerInputOptions | null
}

/** Most readers never see it. */
const Dashboard = lazyPart<ViewerInputDashboardProps>(() => import('./DashboardOfType'), <CardLoader />)

/** What the readers of the post around have answered, for those who may edit it. */
export function ViewerInputDashboard({ post, options }: ViewerInputDashboardProps) {
  if (!useIsAllowedToEdit()) return null
  return <Dashboard post={post} options={options} />
}
