import { SearchPostList } from '~/_views/ListViews/SearchPostList'
import { SplitPane } from '~/navigation/SplitPane'
import { SearchDetails } from './SearchDetails'

/** What a member searches for and finds, beside the hit that is open. */
export const SearchView = () => <SplitPane listComponent={<SearchPostList />} detailsComponent={<SearchDetails />} />
export default SearchView
