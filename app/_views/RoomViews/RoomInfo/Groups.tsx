/*
 * Shows those who administer a room the groups linked to it, in a box that scrolls and loads
 * further pages. `Groups` checks the right and only then mounts `LinkedGroups`, so nobody else
 * starts the read. A failed read shows in the section with a retry, a failed further page in a
 * snackbar.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { RoomOwnershipType } from '~/_components/Group'
import { SimpleGroupItem } from '~/_components/Group/SimpleGroupItem'
import { InfiniteScroll } from '~/_components/InfiniteScroll'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import { useGroupsByRoomId } from '~/graphql/hooks/groups/groupsHooksIndex'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { Section } from './Section'

const Box = styled('div')({ maxHeight: '10rem', overflowY: 'auto' })

function LinkedGroups({ roomId }: { roomId: string }) {
  // `state` is spread into the scroll list, where `loading` has to come after it to override it.
  const { data: groups, error, refetch, fetchMore, ...state } = useGroupsByRoomId({ roomId })
  const { enqueueError } = useErrorSnackbar()
  // Tells of the failure and then throws it again, as the list would otherwise take the page for
  // loaded.
  const fetchPage = () =>
    fetchMore().catch((failure) => {
      enqueueError(failure)
      throw failure // so that the list's end waits until it comes into view again
    })
  // Draws nothing during the first read or without groups. A failed read keeps the section for its
  // message, and `loadingRefetch` keeps it in place during a retry.
  if (!groups?.length && !error && !state.loadingRefetch) return null
  return (
    <ShowHideWrapper id={`room-groups-list-${roomId}`}>
      <Section labelId="groups">
        <ReadFailure error={error} onRetry={refetch} />
        {!!groups?.length && (
          // the keyboard scrolls what has the focus
          <Box tabIndex={0}>
            <InfiniteScroll
              {...state}
              loading={false} // what has come stays while it is read anew
              data={groups}
              fetchMore={fetchPage}
              loadingMoreText={<Translate id="loading_more_groups" />}
              listItemComponent={(group) => (
                <SimpleGroupItem
                  key={group.id}
                  group={group}
                  roomOwnership={
                    group.ownerRooms?.includes(Number(roomId)) ? RoomOwnershipType.owner : RoomOwnershipType.member
                  }
                />
              )}
            />
          </Box>
        )}
      </Section>
    </ShowHideWrapper>
  )
}

/** The groups whose members are in the room, for those who administer it. */
export const Groups = ({ roomId }: { roomId: string }) => useIsRoomAdmin({ roomId }) && <LinkedGroups roomId={roomId} />
