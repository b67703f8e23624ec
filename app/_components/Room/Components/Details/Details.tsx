/*
 * Shows the part of a room's form with its pictures, name, visibility and description. Everything
 * works on the one `context` it is handed: values are read from its state, and the name and
 * description send their edits back through its `dispatch`. The buttons for picking and resetting
 * pictures get the same context, so what they change there shows in the preview above them.
 */
import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { EditImagesButtons, IconCoverComponent } from '~/_components/IconCoverComponent'
import { roomField } from '~/_components/Room/Form/roomField'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'
import { ResetRoomBanner, ResetRoomIcon } from './ResetRoomPicture'
import { RoomAvatarMenuButton } from './RoomAvatarMenuButton'
import { SelectBannerImage } from './SelectPicture'
import { WhoCanSeeThisRoom } from './WhoCanSeeThisRoom'

/**
 * The first function picks what the field shows, the second draws it. Both fields are created
 * outside `Details`, as a component created while rendering would be a new type each time, and
 * React would mount the input afresh during typing.
 */
const RoomName = roomField(
  ({ state }) => ({ name: state.name }),
  ({ name, dispatch }) => (
    <DebouncedInput
      required
      padded={false}
      label={<Translate id="loop_name" />}
      value={name}
      onChange={(name) => dispatch({ type: 'setName', name })}
    />
  ),
)

/**
 * Kept outside the component so that the editor gets the same object at each render.
 */
const textOnly = { imageEnabled: false, emojiEnabled: true }
const RoomDescription = roomField(
  ({ state }) => ({ description: state.description }),
  ({ description, dispatch }) => (
    <CustomEditor
      label={<Translate id="room_description" />}
      pluginConfig={textOnly}
      value={description}
      onChange={(description) => dispatch({ type: 'setDescription', description })}
    />
  ),
)

interface DetailsProps {
  context: RoomFieldContext
  /**
   * Fills the width on large screens too, where the fields otherwise take 25rem. On mobile they
   * fill it anyway.
   */
  fullWidth?: boolean
}

/** How a room is called, what it looks like, and who can see it. */
export function Details({ context, fullWidth }: DetailsProps) {
  const { isMobile } = useMobileDesktopMedia()
  // The preview's key below depends only on whether `icon` is set: one address replaced by another
  // keeps the same preview, while an emptied one mounts a new preview without the old image.
  const { icon, svgIcon, banner } = context.state
  return (
    <Column gap={1}>
      <IconCoverComponent
        entity="room"
        backgroundUrl={banner}
        // a preview that loses its address keeps its last image
        iconComponent={<IconImageSvgPreview key={icon ? 'image' : 'none'} src={icon} svgIcon={svgIcon} size={160} />}
      />
      <EditImagesButtons
        uploadIconComponent={<RoomAvatarMenuButton context={context} />}
        uploadCoverComponent={<SelectBannerImage context={context} />}
        resetIconComponent={<ResetRoomIcon context={context} />}
        resetCoverComponent={<ResetRoomBanner context={context} />}
      />
      <Column gap={1} style={{ width: isMobile || fullWidth ? '100%' : '25rem' }}>
        <RoomName context={context} />
        <WhoCanSeeThisRoom context={context} />
        <RoomDescription context={context} />
      </Column>
    </Column>
  )
}
