import { Button } from 'kits/buttons/buttonIndex'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'

interface ResetPictureProps {
  textId: string
  questionId: string
  disabled: boolean
  reset: () => unknown
}

function ResetPicture({ textId, questionId, disabled, reset }: ResetPictureProps) {
  const { openModal } = useModal()
  const ask = () =>
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id={questionId} /> },
      { hideLoading: true, confirmAction: reset },
    )
  return <Button tertiary withBorder type="button" text={<Translate id={textId} />} disabled={disabled} onClick={ask} />
}

interface ResetProps {
  context: RoomFieldContext
}

export function ResetRoomIcon({ context: { state, dispatch, roomId } }: ResetProps) {
  const { app_icon_url } = useAppSettings()
  return (
    <ResetPicture
      textId="reset_room_icon"
      questionId="confirm_room_icon_reset"
      disabled={!!roomId || (state.icon === app_icon_url && !state.svgIcon)}
      reset={() => dispatch({ type: 'setIcon', icon: app_icon_url })}
    />
  )
}

export const ResetRoomBanner = ({ context: { state, dispatch, roomId } }: ResetProps) => (
  <ResetPicture
    textId="reset_room_banner"
    questionId="confirm_room_banner_reset"
    disabled={!!roomId || !state.banner}
    reset={() => dispatch({ type: 'setBanner', banner: '', bannerFile: null })}
  />
)
