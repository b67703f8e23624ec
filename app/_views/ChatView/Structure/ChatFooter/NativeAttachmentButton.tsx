import { faPaperclip } from '@fortawesome/free-solid-svg-icons/faPaperclip'
import { Icon } from 'kits/icons/iconIndex'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAttachFiles } from '~/_views/ChatView/useAttachFiles'

const Place = styled('div')(({ theme: { color, focusVisible } }) => ({
  position: 'relative',
  height: '2.5rem',
  borderRadius: 6,
  color: color.neutral[500],
  '&:has(:focus-visible)': focusVisible,
}))

/** A tap reaches the file input itself: the phone's web view opens its chooser for nothing else. */
export function NativeAttachmentButton({ roomId }: { roomId: number }) {
  const attachFiles = useAttachFiles(roomId)
  const { getInputProps, rootProps } = useUniversalDropzone({
    noClick: true,
    noKeyboard: true,
    callback: (files) => void (files.length && attachFiles([...files])),
  })
  return (
    <Place {...rootProps}>
      <Icon icon={faPaperclip} />
      <input
        {...getInputProps({ tabIndex: 0, style: { position: 'absolute', inset: 0, width: '100%', opacity: 0 } })}
        aria-label="Attach file"
      />
    </Place>
  )
}
