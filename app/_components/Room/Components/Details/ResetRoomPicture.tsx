/*
 * Offers the resets of a room's icon and banner. A room with an id is reset on the server first,
 * then the form's state follows; without an id only the state changes.
 */
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { ResetPicture } from '~/_components/IconCoverComponent'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { useResetRoomBanner, useResetRoomIcon } from '~/graphql/hooks/rooms/roomsHooksIndex'

interface ResetProps {
  context: RoomFieldContext
}

/** Goes back to the tenant's own icon. */
export function ResetRoomIcon({ context: { state, dispatch, roomId } }: ResetProps) {
  const { app_icon_url } = useAppSettings()
  // Hooks must run at each render, so a room without an id passes an empty one. The request itself
  // is sent only where there is an id.
  const { resetRoomIcon, loading } = useResetRoomIcon({ roomId: roomId ?? '' })
  return (
    <ResetPicture
      textId="reset_room_icon"
      questionId="confirm_room_icon_reset"
      busyId="resetting_room_icon"
      disabled={(!state.icon || state.icon === app_icon_url) && !state.svgIcon}
      loading={loading}
      reset={async () => {
        const room = roomId ? await resetRoomIcon() : undefined
        // A stored room takes the address from the answer, or an empty one if that has none.
        // Without an id it is the tenant's icon directly.
        dispatch({ type: 'setIcon', icon: room ? (room.iconUrl ?? '') : app_icon_url })
      }}
    />
  )
}

export function ResetRoomBanner({ context: { state, dispatch, roomId } }: ResetProps) {
  const { resetRoomBanner, loading } = useResetRoomBanner({ roomId: roomId ?? '' })
  return (
    <ResetPicture
      textId="reset_room_banner"
      questionId="confirm_room_banner_reset"
      busyId="resetting_room_banner"
      disabled={!state.banner}
      loading={loading}
      reset={async () => {
        // Awaited before the dispatch, so if it throws, the form keeps its banner.
        if (roomId) await resetRoomBanner()
        dispatch({ type: 'setBanner', banner: '', bannerFile: null })
      }}
    />
  )
}
