import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { withStyledBorderAndBackground } from '~/_components/HomeCard/withStyledBorderAndBackground'
import { LazyUserSettings } from '~/_components/Profile/profileIndex'
import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'
import { usePostRouting } from '~/_views/PostViews/usePostRouting'
import { useRoomMemberRouting } from '~/_views/RoomViews/useRoomMemberRouting'
import { SearchBlurb } from '~/plugins/SearchBlurb/SearchBlurb'

const SearchNotice = withStyledBorderAndBackground(SearchBlurb)

/** The post or the member that was found, else the tenant's notice. */
export function SearchDetails() {
  const { isValidPostId } = usePostRouting()
  const { isValidMemberId, userId } = useRoomMemberRouting()
  useFetchWhenIdle(LazyUserSettings)
  if (isValidPostId) return <PostDetailsComponent />
  if (isValidMemberId) return <LazyUserSettings userId={userId!} isTabInAddress={false} />
  return <SearchNotice />
}
