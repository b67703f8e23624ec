import { useOnChange } from 'kits/react-tools/useOnChange'
import { type RefObject, useLayoutEffect, useState } from 'react'
import { type Caption, followTracks } from './followTracks'

const none: Caption[] = []

/** The caption tracks of a player. They may come, change and go while a film plays. */
export function useCaptions(player: RefObject<HTMLVideoElement | null>, captions = none) {
  const [tracks, setTracks] = useState(() => followTracks([], captions))
  useOnChange(captions, () => setTracks(followTracks(tracks, captions)))
  useLayoutEffect(() => {
    const all = [...player.current!.textTracks]
    if (!tracks.length || all.every(({ mode }) => mode !== 'showing')) return
    // Chromium shows a second track when another one comes, unless each has been switched before.
    for (const track of all.filter(({ mode }) => mode === 'disabled')) {
      track.mode = 'hidden'
      track.mode = 'disabled'
    }
  }, [player, tracks])
  return tracks
}
