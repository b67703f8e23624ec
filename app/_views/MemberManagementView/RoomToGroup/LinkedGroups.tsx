/*
 * Lists the groups of one room and keeps the list current in two ways: by the refresh button and
 * by events about updated groups. Rows are keyed by group id, and the same ids go to GlidingRows
 * in the same order.
 */
import { RefreshButton } from '~/_components/Buttons'
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { Translate } from '~/_translate/Translate'
import {
  StyledFlexContainer,
  StyledLabel,
} from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useGroupsByRoomId, useGroupUpdatedSubscription } from '~/graphql/hooks/groups/groupsHooksIndex'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { ListItem } from './ListItem'

/** The groups that are linked to a room, also by others meanwhile. */
export function LinkedGroups({ roomId }: { roomId: number }) {
  const { data: groups, refetchHeld, loadingRefetch, ...query } = useGroupsByRoomId({ roomId })
  // Events do not refetch directly but pass through useListReloads, which gathers a burst of them
  // into one read. An event need not concern this room, so a direct refetch would read once for
  // each group changed anywhere.
  const tellChange = useListReloads({}, () => refetchHeld())
  useGroupUpdatedSubscription({ onGroup: tellChange })
  return (
    <>
      <StyledFlexContainer>
        <StyledLabel label={<Translate id="groups" />} />
        <RefreshButton refetch={query.refetch} loadingRefetch={loadingRefetch} />
      </StyledFlexContainer>
      <PagedList
        {...query}
        entries={groups}
        loadingId="loading_groups"
        whenEmpty={<NoItemsInList labelId="no_groups_found" />}
      >
        <GlidingRows ids={groups?.map(({ id }) => id) ?? []}>
          {groups?.map((group) => (
            <ListItem key={group.id} group={group} roomId={roomId} />
          ))}
        </GlidingRows>
      </PagedList>
    </>
  )
}
