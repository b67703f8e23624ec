import { Row, styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { RefreshButton } from '~/_components/Buttons'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { useScrollContext, withScrollContextProvider } from '~/_components/ScrollAdjustableTabHeader/ScrollContext'
import { Translate } from '~/_translate/Translate'

const Count = styled(T6)(({ theme }) => ({ color: theme.color.neutral[500] }))
/** Of one height, whatever is found: the buttons below stay under the pointer. */
const Box = styled('div')({
  flex: '0 1 24rem',
  minHeight: '9rem',
  // or the shadows of the cards would be cut off
  margin: '0 -0.25rem',
  padding: '0.125rem 0.25rem',
  overflow: 'hidden auto',
  overscrollBehavior: 'contain',
})

interface LinkListProps
  extends Omit<ComponentProps<typeof PagedList>, 'entries' | 'whenEmpty'>,
    ComponentProps<typeof RefreshButton> {
  entries?: readonly { id: number }[]
  searchValue: string
  onSearchValueChange: (text: string) => void
  /** How many there are, where more is known than the entries that have come so far. */
  count?: number | null
  /** Phrases: how many there are, and that there are none. */
  countId: string
  emptyId: string
}

/** What is linked to a group: a filter, the number of entries, and the entries. */
export const LinkList = withScrollContextProvider(function LinkList({
  entries,
  searchValue,
  onSearchValueChange,
  count = entries?.length,
  countId,
  emptyId,
  children,
  loadingRefetch,
  ...list
}: LinkListProps) {
  const { panel } = useScrollContext()
  return (
    <>
      <DebouncedFilter value={searchValue} onChange={onSearchValueChange} />
      <Row justify="space-between">
        {/* with a filter, the list says how many there are */}
        <Count role={searchValue ? undefined : 'status'}>
          {count != null && <Translate id={countId} extraProps={{ smart_count: count }} />}
        </Count>
        <RefreshButton refetch={list.refetch} loadingRefetch={loadingRefetch} />
      </Row>
      {/* the keyboard scrolls what has the focus */}
      <Box ref={panel} tabIndex={0}>
        <PagedList
          {...list}
          entries={entries}
          filter={searchValue || null}
          whenEmpty={searchValue ? <NoItemsInList /> : <NoItemsInList labelId={emptyId} />}
        >
          <GlidingRows ids={entries?.map(({ id }) => id) ?? []}>{children}</GlidingRows>
        </PagedList>
      </Box>
    </>
  )
})
