/*
 * Gives the elements below it the notification choice of a post, the function that changes it, and
 * a translated sentence on who will be told. The choice itself stays in the post's store; the
 * provider joins it with the room from useNotifiedRoom, and an effect writes a replacement back to
 * the store when notifying the whole room isn't on offer.
 */
import { withProvider } from 'kits/react-tools/withProvider'
import { createContext, type ReactNode, useContext, useEffect, useMemo } from 'react'
import { useTranslation } from '~/_translate/TranslationContext'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { usePostContextState } from '../PostContext/PostContext'
import { ModeTypes, NotificationType } from '../PostContext/types'
import { useNotifiedRoom } from './useNotifiedRoom'

interface NotificationsSectionState {
  selectedOption: NotificationType
  onNotifyOption: (option: NotificationType) => void
  /** Tells the member what the choice means in this room. */
  whoWillBeNotifiedLanguage: string
}
const Context = createContext<NotificationsSectionState | null>(null)

/** Null outside the body of a post. */
export const useNotificationsSectionContext = () => useContext(Context)

/**
 * The order of the checks matters. Silence needs no room data, so it is answered even while the
 * room loads; the counts would be misleading then, hence the empty string. With the normal choice,
 * a request room with 2 admins and 40 subscribers yields 2, not 40.
 */
function useWhoWillBeNotified(
  selectedOption: NotificationType,
  { room, loading, info }: ReturnType<typeof useNotifiedRoom>,
) {
  const { translate } = useTranslation()
  if (selectedOption === NotificationType.doNotNotify) return translate('this_post_will_not_notify_anyone')
  if (loading) return ''
  if (selectedOption === NotificationType.notifyRoom)
    return translate('smart_this_may_notify_all_in_room', { smart_count: room.totalMembers ?? 0 })
  if (info.isRequestRoom)
    return translate('smart_this_may_notify_room_owners', { smart_count: room.admins?.length ?? 0 })
  return translate('smart_this_may_notify_subscribed', { smart_count: info.membersSubscribedToRoom ?? 0 })
}

/** Whom the server will tell of the post. The choice itself belongs to the post, which forgets it with the other changes. */
export function NotificationsSectionContextProvider({ children }: { children: ReactNode }) {
  const { mode, selectedOption, onNotifyOption } = usePostContextState((post) => ({
    mode: post.mode,
    selectedOption: post.notificationOption,
    onNotifyOption: post.setNotificationOption,
  }))
  const notified = useNotifiedRoom()
  const isRoomAdmin = useIsRoomAdmin({ roomId: notified.room.id })
  const whoWillBeNotifiedLanguage = useWhoWillBeNotified(selectedOption, notified)

  const mayNotifyRoom = mode === ModeTypes.add && isRoomAdmin && !notified.info.isRequestRoom
  // Loading counts as offered: until the room is there its type is unknown, and a valid choice
  // would be thrown away.
  const isOffered = notified.loading || mayNotifyRoom || selectedOption !== NotificationType.notifyRoom
  // If notifyRoom is chosen and the member then picks a room they don't own, this falls back to
  // the subscribers. That makes isOffered true again, so the effect doesn't repeat itself.
  useEffect(() => {
    if (!isOffered) onNotifyOption(NotificationType.notifySubscribedToRoom)
  }, [isOffered, onNotifyOption])

  // Keeps its identity while the three parts are unchanged, so readers of the context aren't drawn
  // anew with each render of the provider.
  const value = useMemo(
    () => ({ selectedOption, onNotifyOption, whoWillBeNotifiedLanguage }),
    [selectedOption, onNotifyOption, whoWillBeNotifiedLanguage],
  )
  return <Context value={value}>{children}</Context>
}

export const withNotificationsSectionContextProvider = withProvider(NotificationsSectionContextProvider)
