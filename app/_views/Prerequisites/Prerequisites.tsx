import { PrerequisitesPostList } from '~/_views/ListViews/ListTypes/PrerequisitesPostList'
import { SplitPane } from '~/navigation/SplitPane'
import { PrerequisitesDetailsComponent } from './PrerequisitesDetailsComponent'

/** What has to be completed before a post. */
export const Prerequisites = () => (
  <SplitPane listComponent={<PrerequisitesPostList />} detailsComponent={<PrerequisitesDetailsComponent />} />
)
