import Fade from '@mui/material/Fade'
import Modal from '@mui/material/Modal'
import Slide from '@mui/material/Slide'
import { useDarkMode } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import type { MouseEvent, ReactNode } from 'react'
import { CloseButton } from './CloseButton'
import { Box, Content, FullScreen, Title } from './frameStyles'
import { ModalContainerType, type ModalProps, ModalTransition } from './modalTypes'
import { useLeftField } from './useLeftField'

interface ModalContainerProps extends ModalProps {
  /** The number of modals below this one. */
  depth: number
  /** Of the title, or of the heading that the body has in its place. */
  titleId: string
  /** Of what the body asks or tells under the title. */
  textId?: string
  onClose: () => void
  children: ReactNode
}

// the phone shell's web view may know it by its older name only
const blur = { backdropFilter: 'blur(0.5rem)', WebkitBackdropFilter: 'blur(0.5rem)' }
const overOpenMenus = { zIndex: 15_000 }
const keepFocus = (press: MouseEvent) => press.preventDefault()

/** The frame of a modal. It holds the focus while it is on top, and gives it back to the opener. */
export function ModalContainer({
  title,
  width,
  fullScreen = false,
  secondary = false,
  noPadding = false,
  hideCloseButton = false,
  permanent = false,
  unasked = false,
  blurBackground = false,
  onTop = blurBackground,
  containerType = ModalContainerType.classic,
  transition = ModalTransition.fade,
  noAnimation = false,
  depth,
  titleId,
  textId,
  onClose,
  children,
}: ModalContainerProps) {
  const { isMobile } = useMobileDesktopMedia()
  const [isDark] = useDarkMode()
  const { frameRef, isWriting } = useLeftField(unasked)

  const isClassic = containerType === ModalContainerType.classic
  const hasTitle = isClassic && !fullScreen && !!title
  const unseenTitle = !hasTitle && typeof title === 'string' ? title : undefined
  const dialog = {
    ref: frameRef,
    role: 'dialog',
    'aria-modal': !isWriting,
    'aria-labelledby': unseenTitle ? undefined : titleId,
    'aria-label': unseenTitle,
    'aria-describedby': textId,
  }
  const frame = fullScreen ? (
    <FullScreen {...dialog}>{children}</FullScreen>
  ) : (
    <Box {...dialog} depth={depth} secondary={secondary} outlined={!!isDark} sx={{ width }}>
      {isClassic && !permanent && !hideCloseButton && (
        <CloseButton place={noPadding ? 'overCorner' : 'corner'} isDisc={noPadding} onClick={onClose} />
      )}
      {hasTitle && (
        <Title as="h2" id={titleId}>
          {title}
        </Title>
      )}
      <Content noPadding={noPadding}>{children}</Content>
    </Box>
  )

  const slides = transition === ModalTransition.slide || (fullScreen && isMobile)
  const timeout = noAnimation ? 0 : 250
  return (
    <Modal
      open
      style={onTop ? overOpenMenus : undefined}
      onClose={() => permanent || onClose()}
      disableAutoFocus={isWriting}
      onMouseDown={isWriting ? keepFocus : undefined}
      slotProps={{
        // what is to be unreadable must not show for a moment
        backdrop: blurBackground ? { transitionDuration: 0, sx: blur } : { transitionDuration: 150 },
      }}
    >
      {slides ? (
        <Slide in direction="up" timeout={timeout}>
          {frame}
        </Slide>
      ) : (
        <Fade in timeout={timeout}>
          {frame}
        </Fade>
      )}
    </Modal>
  )
}
