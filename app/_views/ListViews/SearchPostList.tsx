import {
  ScrollAdjustableTabHeader,
  ScrollAdjustableTabHeaderVisibilityContextProvider,
} from '~/_components/ScrollAdjustableTabHeader'
import { SearchContextProvider } from '~/_components/Search/SearchContext'
import { Translate } from '~/_translate/Translate'
import { SearchViewContextProvider } from './Context/SearchViewContext'
import { ListHeader } from './ListHeader'

/** The list pane of the search screen. */
export const SearchPostList = () => (
  <SearchContextProvider>
    <SearchViewContextProvider>
      <ScrollAdjustableTabHeaderVisibilityContextProvider>
        <ScrollAdjustableTabHeader
          headerComponent={<ListHeader name={<Translate id="search_header" />} />}
          contentComponent={null}
        />
      </ScrollAdjustableTabHeaderVisibilityContextProvider>
    </SearchViewContextProvider>
  </SearchContextProvider>
)
