import { faListCheck } from '@fortawesome/free-solid-svg-icons/faListCheck'
import { Icon } from 'kits/icons/iconIndex'
import { useRouteParams } from 'kits/router/Switch'
import { useMemo } from 'react'
import {
  ScrollAdjustableTabHeader,
  ScrollAdjustableTabHeaderVisibilityContextProvider,
} from '~/_components/ScrollAdjustableTabHeader'
import { Translate } from '~/_translate/Translate'
import { FieldChip } from '~/_views/ListViews/ListFilterComponents'
import { ListHeader } from '~/_views/ListViews/ListHeader'
import { HeaderIcon } from '~/_views/ListViews/ListHeader/HeaderIcon'
import { PostRows } from '~/_views/ListViews/ListItems/Post/PostRows'
import { PagedList } from '~/_views/ListViews/PagedList/PagedList'
import { usePrerequisites } from '~/graphql/hooks/posts/query/usePrerequisites'
import { ListContent } from './ListContent'
import { useKeyPressNavigation } from './PostList/useKeyPressNavigation'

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
  const { data, ...query } = usePrerequisites({ altPostId })
  const posts = useMemo(() => data?.filter(({ deleted }) => !deleted), [data])
  useKeyPressNavigation({ postList: posts })
  return (
    <ListContent>
      <FieldChip label={<Translate id="unique_id" />} name="altPostId" value={altPostId} secondary hideRemove />
      <PagedList {...query} entries={posts} loadingId="loading_posts">
        <PostRows posts={posts ?? []} />
      </PagedList>
    </ListContent>
  )
}

/** The posts that bear the unique id of the address. */
export function PrerequisitesPostList() {
  const { altPostId = '' } = useRouteParams()
  return (
    <ScrollAdjustableTabHeaderVisibilityContextProvider>
      <ScrollAdjustableTabHeader
        headerComponent={<PrerequisitesHeader />}
        contentComponent={<PrerequisitesPosts key={altPostId} altPostId={altPostId} />}
      />
    </ScrollAdjustableTabHeaderVisibilityContextProvider>
  )
}
