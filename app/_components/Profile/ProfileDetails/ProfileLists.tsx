import { PostRows } from '~/_components/ListItems/Post/postItemIndex'
import { SharedRoomList } from '~/_components/ListItems/Room/SharedRoomList'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { RouteTab, TabContextProvider, TabPanel, Tabs } from '~/_components/Tabs'
import { Translate } from '~/_translate/Translate'
import { PostListType, usePostList } from '~/graphql/hooks/posts/query/usePostList'

function AttendedEvents({ userId }: { userId: number }) {
  useMakeWayForRoute()
  const { postList, ...query } = usePostList({ type: PostListType.attendedEvents, id: userId }, 'cache-and-network')
  return (
    <PagedList
      {...query}
      entries={postList}
      loadingId="loading"
      whenEmpty={<NoItemsInList labelId="no_events" defaultText="No events" />}
    >
      <PostRows posts={postList ?? []} />
    </PagedList>
  )
}

/** Where a member takes part. The lists page by the scrolling of the profile around them. */
export function ProfileLists({ userId }: { userId: number }) {
  const tabs = [
    {
      id: 'room-membership',
      labelId: 'profile_loop_membership',
      content: <SharedRoomList userId={userId} />,
    },
    { id: 'attended-events', labelId: 'events_attended', content: <AttendedEvents userId={userId} /> },
    {
      id: 'completed-courses',
      labelId: 'training_badges',
      content: <SharedRoomList userId={userId} type="completedCourses" />,
    },
    {
      id: 'chat-membership',
      labelId: 'chat_membership',
      content: <SharedRoomList userId={userId} type="sharedChats" />,
    },
  ]
  return (
    <ShowHideWrapper id="profile-details-tabs">
      <TabContextProvider>
        <Tabs variant="fullWidth" textColor="primary">
          {tabs.map(({ id, labelId }) => (
            <RouteTab key={id} id={id} label={<Translate id={labelId} />} />
          ))}
        </Tabs>
        {tabs.map(({ id, content }, index) => (
          <TabPanel key={id} value={index}>
            {content}
          </TabPanel>
        ))}
      </TabContextProvider>
    </ShowHideWrapper>
  )
}
