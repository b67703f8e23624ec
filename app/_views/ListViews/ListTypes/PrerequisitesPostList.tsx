/*
 * Shows a header above the posts that a query returns for one `altPostId`. The outer component
 * takes the id from the route's parameters and hands it down as a prop, and the inner one asks for
 * the posts and drops those marked as deleted. The same filtered array goes to the keyboard
 * navigation and to the rows, so both go by the same posts in the same order. A chip above the
 * rows shows the id itself and can't be removed.
 */
import { faListCheck } from '@fortawesome/free-solid-svg-icons/faListCheck'
import { Icon } from 'kits/icons/iconIndex'
import { useRouteParams } from 'kits/router/Switch'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { PostRows } from '~/_components/ListItems/Post/PostRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { ScrollAdjustableTabHeader } from '~/_components/ScrollAdjustableTabHeader'
import { FieldChip } from '~/_components/Search/FilterChips/FieldChip'
import { Translate } from '~/_translate/Translate'
import { ListHeader } from '~/_views/ListViews/ListHeader'
import { HeaderIcon } from '~/_views/ListViews/ListHeader/HeaderIcon'
import { usePrerequisites } from '~/graphql/hooks/posts/query/usePrerequisites'
import { ListContent } from './ListContent'
import { useKeyPressNavigation } from './PostList/useKeyPressNavigation'

const Chip = styled('div')({ marginBottom: '0.5rem' })

const PrerequisitesHeader = () => (
  <ListHeader
    name={<Translate id="prerequisites" />}
    topLeftComponent={
      <HeaderIcon>
        <Icon icon={faListCheck} />
      </HeaderIcon>
    }
  />
)

function PrerequisitesPosts({ altPostId }: { altPostId: string }) {
  // `data` is taken out, and what is left of the query goes to `PagedList` as it is. With
  // 'cache-and-network', cached posts can show at once while the network is asked as well.
  const { data, ...query } = usePrerequisites({ altPostId }, 'cache-and-network')
  // Stays undefined until there is data, which is not the same as an empty list. The memo keeps
  // the array the same between renders as long as `data` is.
  const posts = useMemo(() => data?.filter(({ deleted }) => !deleted), [data])
  useKeyPressNavigation({ postList: posts })
  return (
    <ListContent>
      <Chip>
        <FieldChip label={<Translate id="unique_id" />} name="altPostId" value={altPostId} secondary hideRemove />
      </Chip>
      <PagedList
        {...query}
        entries={posts}
        loadingId="loading_posts"
        whenEmpty={<NoItemsInList labelId="no_posts_with_id" defaultText="No posts with this id" />}
      >
        <PostRows posts={posts ?? []} />
      </PagedList>
    </ListContent>
  )
}

/** The posts that bear the unique id of the address. */
export function PrerequisitesPostList() {
  // Without the parameter the id is an empty string. As the id is also the key below, another id
  // mounts the posts anew, with no state left from the former one.
  const { altPostId = '' } = useRouteParams()
  return (
    <ScrollAdjustableTabHeader
      headerComponent={<PrerequisitesHeader />}
      contentComponent={<PrerequisitesPosts key={altPostId} altPostId={altPostId} />}
    />
  )
}
