import { useHistory } from 'kits/router/AppRouter'
import { styled } from 'kits/settings-theme/themeIndex'
import { type TouchEvent, useRef } from 'react'
import { CloseToastButton } from './CloseToastButton'
import type { SnackbarKey } from './queue'
import { ToastFrame, type ToastFrameProps } from './ToastFrame'
import { useSnackbar } from './useSnackbar'

const Row = styled('div')({ display: 'flex', alignItems: 'flex-start', gap: '0.5rem' })
const Area = styled('button')({
  display: 'flex',
  flex: 1,
  gap: '0.75rem',
  minWidth: 0,
  padding: '0.25rem 0',
  border: 0,
  background: 'none',
  color: 'inherit',
  font: 'inherit',
  fontWeight: 400,
  textAlign: 'left',
  cursor: 'pointer',
})
const Words = styled('span')({ flex: 1, minWidth: 0 })
const Title = styled('strong')({ display: 'block', fontWeight: 700 })

interface NoticeFrameProps extends Omit<ToastFrameProps, 'id' | 'title'> {
  id: SnackbarKey
  /** The client's path that the notice is about. */
  path: string
  picture?: React.ReactNode
  title: React.ReactNode
  text: React.ReactNode
  /** Runs when the member closes it, or swipes it away. */
  onClose?: () => void
}

/** News from elsewhere: pressed, it leads to its place; swiped upwards, it goes. All others go along that hold no work. */
export function NoticeFrame({ id, path, picture, title, text, onClose, ...rest }: NoticeFrameProps) {
  const { closeSnackbar, makeRoom } = useSnackbar()
  const history = useHistory()
  const startY = useRef(0)

  const open = () => history.push(path, makeRoom)
  const endSwipe = (event: TouchEvent) => {
    if (startY.current - (event.changedTouches[0]?.clientY ?? startY.current) < 10) return
    event.preventDefault() // else a short swipe counts as a press too
    onClose?.()
    closeSnackbar(id)
    makeRoom()
  }

  return (
    <ToastFrame
      width="22rem"
      {...rest}
      style={{ touchAction: 'pan-x', ...rest.style }}
      onTouchStart={(event) => {
        startY.current = event.changedTouches[0]?.clientY ?? 0
      }}
      onTouchEnd={endSwipe}
    >
      <Row>
        <Area type="button" onClick={open}>
          {picture}
          <Words>
            <Title>{title}</Title>
            {text}
          </Words>
        </Area>
        <CloseToastButton id={id} onClose={onClose} />
      </Row>
    </ToastFrame>
  )
}
