import { faCompress } from '@fortawesome/free-solid-svg-icons/faCompress'
import { faExpand } from '@fortawesome/free-solid-svg-icons/faExpand'
import { useModalContext } from 'kits/editor/modals/modalIndex'
import { Icon } from 'kits/icons/iconIndex'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import type { MouseEvent } from 'react'

const Corner = styled('div')(({ theme }) => ({
  position: 'absolute',
  right: '0.5rem',
  bottom: '0.5rem',
  zIndex: 2,
  borderRadius: 6,
  background: theme.color.white, // over a longer text
  '&[data-full-screen]': { right: '1rem', bottom: '1rem', fontSize: '1.25rem' },
}))

interface FullScreenToggleProps {
  /** The toggle stands in the full-screen editor itself. */
  fullScreen?: boolean
  closeModal?: () => void
  /** What the full-screen editor is opened with; read when it opens. */
  editorProps: () => object
}

/** Opens an editor that fills the screen, or closes it. */
export function FullScreenToggle({ fullScreen = false, closeModal, editorProps }: FullScreenToggleProps) {
  const { isMobile } = useMobileDesktopMedia()
  const { openModal } = useModalContext()
  const title = useText('full_screen_editor', 'Full screen editor')
  const openName = useText('full_screen', 'Full screen')
  const closeName = useText('close_full_screen', 'Close full screen')
  if (isMobile) return null

  const open = ({ currentTarget }: MouseEvent<HTMLElement>) => {
    // Whoever has the focus now gets it back.
    const texts = currentTarget.closest('.rich-text-editor-wrapper')!.querySelectorAll<HTMLElement>('[role=textbox]')
    for (const text of texts) text.focus()
    openModal('fullScreenEditor', { title, fullScreen: true, noAnimation: true }, editorProps())
  }
  return (
    <Corner data-full-screen={fullScreen || undefined}>
      <Icon
        icon={fullScreen ? faCompress : faExpand}
        size={2}
        label={fullScreen ? closeName : openName}
        onClick={fullScreen ? closeModal! : open}
      />
    </Corner>
  )
}
