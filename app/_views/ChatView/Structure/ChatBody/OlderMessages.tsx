import { Button } from 'kits/buttons/buttonIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled, T7 } from 'kits/settings-theme/themeIndex'

const Place = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  height: '2.75rem',
  color: theme.color.neutral[500],
}))

interface OlderMessagesProps {
  hasMore: boolean
  loadingFetchMore: boolean
  fetchMore: () => void
  /** No older page has been read. */
  initialLoad: boolean
}

/** The same while a page is on its way: it has the focus of whoever pressed it. With the oldest page it goes. */
const FetchButton = ({ loadingFetchMore, fetchMore }: Pick<OlderMessagesProps, 'loadingFetchMore' | 'fetchMore'>) => (
  <Place ref={usePassedFocus<HTMLDivElement>()}>
    <Button
      tertiary
      width="fit-content"
      text={loadingFetchMore ? <Loader size={40} isRelative noPadding /> : 'Fetch more'}
      onClick={fetchMore}
    />
  </Place>
)

/** Stands above the oldest message that is shown. */
export function OlderMessages({ hasMore, initialLoad, ...pages }: OlderMessagesProps) {
  if (hasMore) return <FetchButton {...pages} />
  return initialLoad ? null : (
    <Place>
      <T7>~ Showing All Messages ~</T7>
    </Place>
  )
}
