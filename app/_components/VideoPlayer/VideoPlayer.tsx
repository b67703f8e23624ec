import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, useEffect, useRef } from 'react'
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

interface VideoPlayerProps extends Omit<ComponentProps<typeof Video>, 'src'> {
  source: FilmSource
  subtitles: VideoProperties['subtitles']
}

/** The browser's own player. It starts by itself. */
export default function VideoPlayer({ source, subtitles, ...video }: VideoPlayerProps) {
  const player = useRef<HTMLVideoElement>(null)
  useFilm(player, source)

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
  )
}
