/*
 * Supplies a function that turns a dragged period into a prefilled post and opens the drawer for
 * it. It loads the room first if one is given, then lets `getNewEvent` work out the times. A
 * failure on the way ends in the error snackbar instead of a rejected promise, so callers can
 * leave the result alone.
 */
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { PostType } from '~/_components/Post/PostType'
import { useOpenAddPost } from '~/_components/Post/useOpenAddPost'
import { PhraseError } from '~/_translate/PhraseError'
import { useLazyRoom } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { getNewEvent } from './getNewEvent'

interface DraggedEvent {
  /** `end`: the last instant or day that belongs to it. */
  event: { start: Date; end: Date }
  /**
   * Without it no room is loaded and the post starts with `room: null`.
   */
  roomId?: number
}

/** Opens the drawer with a new event on the days that were dragged over. */
export function useCreateNewEventPost() {
  const { getRoom } = useLazyRoom()
  const openAddPost = useOpenAddPost()
  const { enqueueError } = useErrorSnackbar()
  // Kept stable between renders because `useDragToCreate` builds its own callback on it.
  const createNewEvent = useCallback(
    async ({ event, roomId }: DraggedEvent) => {
      try {
        const room = roomId ? (await getRoom({ roomId })).getRoom : null
        // An answer without a room must not go on: the drawer would open as if no room had been
        // asked for.
        if (roomId && !room) throw new PhraseError('room_not_loaded', 'The room could not be loaded.')
        // The clock is read here, after the room has loaded, so the next quarter hour counts from
        // this moment.
        openAddPost({
          type: PostType.Regular,
          preFilledPost: {
            room: room && { id: room.id, name: room.name, iconUrl: room.iconUrl },
            filterEventRooms: true,
            content: {
              title: 'New Event',
              form: { event_datetime: { name: 'event_datetime', value: getNewEvent(event, new Date()) } },
            },
          },
        })
      } catch (failure) {
        enqueueError(failure)
      }
    },
    [getRoom, openAddPost, enqueueError],
  )
  return { createNewEvent }
}
