import { type RefObject, useEffect, useEffectEvent } from 'react'
import type { attachStream } from './attachStream'
import type { StreamFiles } from './useStreamFiles'

export interface FilmSource {
  /** The uploaded file, which plays where the stream doesn't. */
  src: string
  hlsUrl?: string
  /** What plays the stream, if there is one. */
  attach?: typeof attachStream
  files: StreamFiles
  /** In seconds. */
  startTime: number
}

/** Plays a film until the player goes. Whatever changes meanwhile, it goes on where it is. */
export function useFilm(element: RefObject<HTMLVideoElement | null>, source: FilmSource) {
  const getSource = useEffectEvent(() => source)
  useEffect(() => {
    const player = element.current!
    const leaving = new AbortController()
    const { signal } = leaving
    let isPaused = false
    const play = () => {
      // Some browsers refuse it unless the member has just clicked; the controls are there.
      if (!isPaused) player.play().catch(() => {})
    }
    const playFile = (position: number) => {
      player.src = getSource().src
      player.currentTime = position
      play()
    }

    const notePause = () => {
      isPaused = player.paused && !player.error // a film that breaks off pauses as well
    }
    player.addEventListener('play', notePause, { signal })
    player.addEventListener('pause', notePause, { signal })
    player.addEventListener(
      'error',
      async () => {
        // The browser gives a film up when the connection is lost.
        if (player.error?.code !== MediaError.MEDIA_ERR_NETWORK) return
        const { currentTime } = player
        await getSource().files.readOnceReachable(signal)
        if (!signal.aborted) playFile(currentTime)
      },
      { signal },
    )

    const { hlsUrl, attach, files, startTime } = getSource()
    player.currentTime = startTime
    let detach: ReturnType<typeof attachStream>
    if (hlsUrl && attach) {
      detach = attach(player, {
        url: hlsUrl,
        findFile: files.find,
        renewFiles: () => files.readOnceReachable(signal),
        onFailure: playFile,
      })
      play()
    } else playFile(startTime)

    return () => {
      leaving.abort()
      detach?.()
      // Out of the page a film would go on loading.
      player.removeAttribute('src')
      player.load()
    }
  }, [element])
}
