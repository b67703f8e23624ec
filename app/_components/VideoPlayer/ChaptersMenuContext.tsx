import { useLatest } from 'kits/react-tools/useLatest'
import { createContext, type ReactNode, useContext, useState } from 'react'

interface ChaptersMenuState {
  /** Null when the player goes. */
  setPlayerInstance: (player: HTMLVideoElement | null) => void
  /** Goes to a position, in seconds. A film that nobody has started yet begins there. */
  setChapterTime: (seconds: number) => void
  getCurrentTime: () => number | undefined
}

const ChaptersMenuContext = createContext<ChaptersMenuState | undefined>(undefined)

/** What connects the chapters of a film with its player. */
export const useChaptersMenu = () => useContext(ChaptersMenuContext)!

interface ChaptersMenuContextProviderProps {
  /** Starts the film at a position, in seconds: the player is fetched only when somebody wants it. */
  onStart: (seconds: number) => void
  children?: ReactNode
}

export function ChaptersMenuContextProvider({ onStart, children }: ChaptersMenuContextProviderProps) {
  const start = useLatest(onStart)
  const [menu] = useState<ChaptersMenuState>(() => {
    let player: HTMLVideoElement | null = null
    return {
      setPlayerInstance(next) {
        player = next
      },
      setChapterTime(seconds) {
        if (player) player.currentTime = seconds
        else start.current(seconds)
      },
      getCurrentTime: () => player?.currentTime,
    }
  })
  return <ChaptersMenuContext value={menu}>{children}</ChaptersMenuContext>
}
