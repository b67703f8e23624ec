import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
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

/**
 * Plays a film until the player goes. Whatever changes meanwhile, it goes on where it is. Returns what tries again with a
 * film that can't be played; nothing for others.
 */
export function useFilm(element: RefObject<HTMLVideoElement | null>, source: FilmSource) {
  const [playAgain, setPlayAgain] = useState<() => void>()
  const getSource = useEffectEvent(() => source)
  useEffect(() => {
    const player = element.current!
    const leaving = new AbortController()
    const { signal } = leaving
    const { hlsUrl, attach, files, startTime } = getSource()

    let isPaused = false
    const notePause = () => {
      isPaused = player.paused && !player.error // a film that breaks off pauses as well
    }
    player.addEventListener('play', notePause, { signal })
    player.addEventListener('pause', notePause, { signal })
    const play = () => {
      // Some browsers refuse it unless the member has just clicked; the controls are there.
      if (!isPaused) player.play().catch(() => {})
    }

    let brokeOffAt = Number.NaN
    const playFile = (position: number) => {
      player.src = getSource().src
      player.currentTime = position
      play()
      // Browsers give a film up when the connection is lost.
      player.onerror = async () => {
        if (Math.abs(player.currentTime - brokeOffAt) < 1) {
          // What breaks off at the same place again is broken itself,
          if (!player.crossOrigin) return setPlayAgain(() => tryAgain)
          // or its host doesn't allow what captions ask for: better a film without them than none.
          player.crossOrigin = null
        }
        brokeOffAt = player.currentTime
        await files.readOnceReachable(signal)
        if (!signal.aborted) playFile(player.currentTime)
      }
    }
    const tryAgain = () => {
      setPlayAgain(undefined)
      isPaused = false
      brokeOffAt = Number.NaN
      playFile(player.currentTime)
    }

    player.currentTime = startTime
    const detach =
      hlsUrl &&
      attach?.(player, {
        url: hlsUrl,
        findFile: files.find,
        renewFiles: () => files.readOnceReachable(signal),
        onFailure: playFile,
      })
    if (detach) play()
    else playFile(startTime)

    return () => {
      leaving.abort()
      if (detach) detach()
      player.onerror = null
      // Out of the page a film would go on loading.
      player.removeAttribute('src')
      player.load()
    }
  }, [element])
  return playAgain
}
