/*
 * Draws the picture of a film, or a black box without one, with a play button in its middle and a
 * turning arc around that while `isStarting`. It keeps no state: a press goes to `onPlay`, and the
 * parent decides when the player takes its place.
 */
import { keyframes } from '@emotion/react'
import { faPlay } from '@fortawesome/free-solid-svg-icons/faPlay'
import { Icon } from 'kits/icons/iconIndex'
import { appearLate } from 'kits/loaders/appearLate'
import { styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { filmPicture, ringOnPicture } from './filmLook'

/**
 * White, for the alternative text on the black ground when the picture doesn't load.
 */
const Picture = styled('img')({ ...filmPicture, color: '#fff' })
const inTheMiddle = { position: 'absolute', inset: 0, margin: 'auto', borderRadius: '50%' } as const
const PlayButton = styled(Icon)({
  ...inTheMiddle,
  // visible on any picture
  border: '2px solid rgb(255 255 255 / 50%)',
  backgroundColor: 'rgb(0 0 0 / 65%)',
  color: '#fff',
  fontSize: '1.5rem',
  '&:focus-visible': ringOnPicture,
  '@media (hover: hover)': { '&:hover': { backgroundColor: 'rgb(0 0 0 / 80%)' } },
})
const turn = keyframes({ to: { rotate: '1turn' } })
/**
 * It lies over the button, so presses have to pass through. Both animations share one property, as
 * a second declaration would replace the first.
 */
const Progress = styled('span')({
  ...inTheMiddle,
  boxSizing: 'border-box',
  width: '3rem',
  height: '3rem',
  border: '3px solid transparent',
  borderTopColor: '#fff',
  pointerEvents: 'none',
  animation: `${appearLate.animation}, ${turn} 1s linear infinite`,
})

interface VideoCoverProps {
  picture?: string | null
  isStarting: boolean
  /**
   * Left out while the player's code is on its way: a press then does nothing.
   */
  onPlay?: () => void
}

/** Stands for a film that nobody has started: nothing of it has been fetched. */
export function VideoCover({ picture, isStarting, onPlay = () => {} }: VideoCoverProps) {
  const preview = useTranslate({ id: 'video_preview', defaultText: 'Video preview' })
  const loading = useTranslate({ id: 'loading', defaultText: 'Loading...' })
  return (
    <>
      {picture ? <Picture src={picture} alt={preview} draggable={false} /> : <Picture as="div" />}
      <PlayButton icon={faPlay} size={4} label={useTranslate({ id: 'play', defaultText: 'Play' })} onClick={onPlay} />
      {isStarting && <Progress role="status" aria-label={loading} />}
    </>
  )
}
