import { useHistory } from 'kits/router/AppRouter'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect } from 'react'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { PagedList } from '~/_components/PagedList/PagedList'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { withScrollContextProvider } from '~/_components/ScrollAdjustableTabHeader/ScrollContext'
import type { KeywordSearchListItemType } from '~/plugins/KeywordSearch/KeywordSearchListItemType'
import { useKeywordSearchContext } from './KeywordSearchContext'
import { ListItemTypesMap } from './ListItemTypesMap'
import { PostComponentType } from './PostComponentType'

const Panel = styled('div')({
  flex: 1,
  minHeight: 0,
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  // or the shadows of cards would be cut off
  margin: '0 -0.25rem',
  padding: '0 0.25rem',
  '&[aria-busy=true]': { opacity: 0.7, transition: 'opacity 150ms 400ms' },
})

interface KeywordHitsProps {
  listItemType: KeywordSearchListItemType
  whenEmpty: ReactNode
}

/** What was found, without the kinds that this look has no row for. */
export const KeywordHits = withScrollContextProvider(function KeywordHits({
  listItemType,
  whenEmpty,
}: KeywordHitsProps) {
  useMakeWayForRoute()
  const { push } = useHistory()
  const { panel } = useScrollContext()
  const { data, isOutdated, keyword, onKeywordChange: _, ...query } = useKeywordSearchContext()
  // biome-ignore lint/correctness/useExhaustiveDependencies: other hits are read from the top
  useEffect(() => {
    panel.current!.scrollTop = 0
  }, [keyword, panel])

  const typeMap = ListItemTypesMap[listItemType]
  const drawn = data?.filter(({ __typename }) => typeMap[__typename])
  return (
    <Panel ref={panel} tabIndex={-1} aria-busy={isOutdated}>
      <PagedList {...query} entries={drawn} filter={keyword} loadingId="loading" whenEmpty={whenEmpty}>
        {drawn?.map((hit) => (
          <PostComponentType
            key={`${hit.__typename}-${hit.id}`}
            item={hit}
            typeMap={typeMap}
            keyword={keyword}
            onOpen={push}
          />
        ))}
      </PagedList>
    </Panel>
  )
})
