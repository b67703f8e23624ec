import Hls from 'hls.js'
import workerPath from 'hls.js/dist/hls.worker.js?url'

interface Stream {
  /** The address of its playlist. */
  url: string
  findFile: (file: string) => string
  /** Has the addresses of the files told anew. */
  renewFiles: () => Promise<void>
  /** The stream can't be played any further. The player is free again. */
  onFailure: (position: number) => void
}

/** Fills the player with a stream from its position on. Returns what ends that; nothing where no stream can be played. */
export function attachStream(player: HTMLVideoElement, { url, findFile, renewFiles, onFailure }: Stream) {
  if (!Hls.isSupported()) return
  const hls = new Hls({
    startPosition: player.currentTime,
    xhrSetup: (request, file) => request.open('GET', findFile(file), true),
    // Taking the files apart here would make the page stutter.
    workerPath,
    capLevelToPlayerSize: true,
    // What has been watched would fill the memory.
    backBufferLength: 60,
    // The player has captions of its own: those within the stream would stand there twice.
    subtitleTrackController: undefined,
    subtitleStreamController: undefined,
    timelineController: undefined,
  })

  let files: 'used' | 'asked for' | 'new' = 'used'
  hls.on(Hls.Events.FRAG_LOADED, () => {
    files = 'used'
  })
  hls.on(Hls.Events.ERROR, async (_, { type, fatal, response: { code = 0 } = {} }) => {
    const isRefused = code >= 400 && code < 500
    if (!(fatal || isRefused) || files === 'asked for') return
    if (type !== Hls.ErrorTypes.NETWORK_ERROR || files === 'new') {
      const { currentTime } = player
      hls.destroy()
      return onFailure(currentTime)
    }
    files = 'asked for'
    hls.stopLoad()
    await renewFiles()
    if (!hls.media) return // the player has gone
    files = 'new'
    if (hls.levels.length) hls.startLoad(player.currentTime)
    else hls.loadSource(url)
  })

  hls.loadSource(url)
  hls.attachMedia(player)
  return () => hls.destroy()
}
