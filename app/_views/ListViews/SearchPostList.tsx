/*
 * Puts together the search pane: the contexts on the outside, and within them the header with the
 * list and the floating subscribe button. The list reads both the search and its view, so it has
 * to stay beneath both providers.
 */
import { HeldBack } from 'kits/react-tools/HeldBack'
import { useState } from 'react'
import { MakeFloatingActionWrapper } from '~/_components/FloatingActionIndicator'
import {
  ScrollAdjustableTabHeader,
  ScrollAdjustableTabHeaderVisibilityContextProvider,
} from '~/_components/ScrollAdjustableTabHeader'
import { SearchContextProvider } from '~/_components/Search/SearchContext'
import { SearchViewContextProvider } from './Context/SearchViewContext'
import { SearchListHeader } from './ListHeader'
import { SearchSubscribeButton } from './ListHeader/SearchSubscribeButton'
import { SearchList } from './ListTypes/SearchList'

/** The list pane of the search screen. */
export function SearchPostList() {
  // The initializer runs once per mount, so the same set is handed to `HeldBack` in every render.
  // A set made in the body would be a new, empty one each time, and functions put into the former
  // would be lost.
  const [fields] = useState(() => new Set<() => unknown>())
  return (
    <HeldBack value={fields}>
      <SearchContextProvider>
        <SearchViewContextProvider>
          <ScrollAdjustableTabHeaderVisibilityContextProvider>
            <ScrollAdjustableTabHeader headerComponent={<SearchListHeader />} contentComponent={<SearchList />} />
            <MakeFloatingActionWrapper>
              <SearchSubscribeButton />
            </MakeFloatingActionWrapper>
          </ScrollAdjustableTabHeaderVisibilityContextProvider>
        </SearchViewContextProvider>
      </SearchContextProvider>
    </HeldBack>
  )
}
