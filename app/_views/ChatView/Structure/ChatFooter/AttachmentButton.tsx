import { faPaperclip } from '@fortawesome/free-solid-svg-icons/faPaperclip'
import { Tooltip } from 'kits/content/Tooltip'
import { Icon } from 'kits/icons/iconIndex'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { useRoomContext } from '~/_views/ChatView/ChatContext'
import { useAttachFiles } from '~/_views/ChatView/useAttachFiles'
import { NativeAttachmentButton } from './NativeAttachmentButton'

/** Opens the dialog that sends files to the chat. */
function WebAttachmentButton({ roomId }: { roomId: number }) {
  const attachFiles = useAttachFiles(roomId)
  const { color } = useTheme()
  return (
    <Tooltip title="Attach file">
      <Icon
        icon={faPaperclip}
        label="Attach file"
        color={color.neutral[500]}
        onMouseDown={(event) => event.preventDefault()} // the field keeps the focus: it returns there after the dialog
        onClick={() => attachFiles()}
      />
    </Tooltip>
  )
}

export function AttachmentButton() {
  const { roomId } = useRoomContext()
  return isNativeShell() ? <NativeAttachmentButton roomId={roomId} /> : <WebAttachmentButton roomId={roomId} />
}
