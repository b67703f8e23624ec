import { Button } from 'kits/buttons/Button'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, useEffect, useRef } from 'react'
import { Translate } from '~/_translate/Translate'
import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'
import { useChaptersMenu } from './ChaptersMenuContext'
import { filmPicture } from './filmLook'
import { useCaptions } from './useCaptions'
import { type FilmSource, useFilm } from './useFilm'

const Video = styled('video')({
  ...filmPicture,
  colorScheme: 'light', // Chromium's dark menu of captions can't be read
  '&:focus': { outline: 'none' }, // the frame draws the ring, as the picture lies over all that the player itself can draw
  '&:fullscreen': { borderRadius: 0 },
  '&::cue': { background: 'rgb(0 0 0 / 80%)', color: '#fff' },
})
const Failure = styled('div')({
  position: 'absolute',
  inset: '0 2.5rem', // clear of the chapters' handle
  display: 'grid',
  gap: '0.5rem',
  justifyItems: 'center',
  width: 'fit-content',
  height: 'fit-content',
  margin: 'auto',
  padding: '0.5rem',
  borderRadius: 6,
  background: 'rgb(0 0 0 / 80%)',
  color: '#fff',
  textAlign: 'center',
})

interface VideoPlayerProps extends Omit<ComponentProps<typeof Video>, 'src'> {
  source: FilmSource
  subtitles: VideoProperties['subtitles']
}

/** The browser's own player. It starts by itself. */
export default function VideoPlayer({ source, subtitles, ...video }: VideoPlayerProps) {
  const player = useRef<HTMLVideoElement>(null)
  const playAgain = useFilm(player, source)

  const { setPlayerInstance } = useChaptersMenu()
  useEffect(() => {
    setPlayerInstance(player.current)
    return () => setPlayerInstance(null)
  }, [setPlayerInstance])

  useEffect(() => {
    const element = player.current!
    const { activeElement } = document
    // The play button has taken the focus with it. Who is already at something else stays there.
    if (activeElement === document.body || element.parentElement?.contains(activeElement))
      element.focus({ preventScroll: true })
  }, [])

  const tracks = useCaptions(player, subtitles)
  return (
    <>
      <Video
        ref={player}
        controls
        playsInline
        // For captions from another host. It holds for the film as well, whose host may not know of it.
        crossOrigin={tracks.length ? 'anonymous' : undefined}
        {...video}
      >
        {tracks.map(({ key, type, file }) => (
          <track key={key} kind="captions" src={file} srcLang={type} label={type} />
        ))}
      </Video>
      {playAgain && (
        <Failure role="alert">
          <T6>
            <Translate id="video_not_played" defaultText="The video could not be played." />
          </T6>
          <Button
            quaternary
            width="fit-content"
            text={<Translate id="try_again" />}
            onClick={() => {
              player.current!.focus()
              playAgain()
            }}
          />
        </Failure>
      )}
    </>
  )
}
