import { Button } from 'kits/buttons/buttonIndex'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { SavingToast } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useResetRoomBanner, useResetRoomIcon } from '~/graphql/hooks/rooms/roomsHooksIndex'

interface ResetPictureProps {
  textId: string
  questionId: string
  busyId: string
  disabled: boolean
  /** It is being taken off the stored room. */
  loading: boolean
  reset: () => unknown
}

function ResetPicture({ textId, questionId, busyId, disabled, loading, reset }: ResetPictureProps) {
  const { openModal } = useModal()
  const busy = useTranslate({ id: busyId })
  const ask = () =>
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id={questionId} /> },
      { hideLoading: true, confirmAction: reset },
    )
  return (
    <>
      <Button tertiary withBorder type="button" text={<Translate id={textId} />} disabled={disabled} onClick={ask} />
      {loading && <SavingToast message={`${busy}...`} />}
    </>
  )
}

interface ResetProps {
  context: RoomFieldContext
}

/** Goes back to the tenant's own icon. */
export function ResetRoomIcon({ context: { state, dispatch, roomId } }: ResetProps) {
  const { app_icon_url } = useAppSettings()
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
        if (roomId) await resetRoomBanner()
        dispatch({ type: 'setBanner', banner: '', bannerFile: null })
      }}
    />
  )
}
