import { lazyPart } from 'kits/loaders/lazyPart'
import { isRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { type MouseEvent, useRef, useState } from 'react'
import type { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'
import type { useLazyAttachment } from '~/graphql/hooks/attachments/query/useLazyAttachment'
import type { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import type { useTrackUserVideoViewTime } from '~/graphql/hooks/tracking/mutations/useTrackUserVideoViewTime'
import { ChapterMenu } from './ChaptersMenu/ChapterMenu'
import { ChaptersMenuContextProvider } from './ChaptersMenuContext'
import { ringOnPicture } from './filmLook'
import { getHlsFilesMap } from './hlsFilesMap'
import type { FilmSource } from './useFilm'
import { useStreamFiles } from './useStreamFiles'
import { useViewTimeReports } from './useViewTimeReports'
import { VideoCover } from './VideoCover'

/** While its code doesn't come, the cover goes on asking for it. */
const VideoPlayer = lazyPart(
  () => import('./VideoPlayer'),
  ({ poster }) => <VideoCover picture={poster} isStarting />,
  { Missing: ({ poster, onReload }) => <VideoCover picture={poster} isStarting onPlay={onReload} /> },
)

const Frame = styled('div')({
  position: 'relative',
  display: 'flex',
  width: '100%',
  height: '100%',
  '&:has(> video:focus-visible)::after': {
    content: '""',
    position: 'absolute',
    inset: 4,
    borderRadius: 2,
    pointerEvents: 'none',
    ...ringOnPicture,
  },
})

export interface ProvisionedVideoProps {
  attachmentId: number
  /** The uploaded file. */
  src: string
  selectedThumbnail?: string | null
  /** Of the post that holds the film; none in a chat. */
  postId?: number | null
  /** The newest that is known: the addresses of a stream expire. */
  typeSpecificProps: VideoProperties
  userCanEdit?: boolean
  trackUserVideoViewTime?: ReturnType<typeof useTrackUserVideoViewTime>['trackUserVideoViewTime']
  useVideoChaptersHook: typeof useVideoChapters
  useUpdateVideoChaptersHook: typeof useUpdateVideoChapters
  useLazyAttachmentHook: typeof useLazyAttachment
  useMarkTrainingCompletedHook: () => { markCompleted: (post: { postId: number }) => void }
  hideChaptersOnEmpty?: boolean
}

/** A film with its chapters. Player and film are fetched when somebody starts it. */
export function ProvisionedVideo({
  src,
  selectedThumbnail,
  postId,
  typeSpecificProps,
  trackUserVideoViewTime,
  useLazyAttachmentHook,
  useMarkTrainingCompletedHook,
  ...chapters
}: ProvisionedVideoProps) {
  const { attachmentId } = chapters
  const files = useStreamFiles({ attachmentId, typeSpecificProps, useLazyAttachmentHook })
  const reports = useViewTimeReports({ postId, trackUserVideoViewTime, useMarkTrainingCompletedHook })
  const { run, running: isStarting } = useAction({ failure: 'toast' })
  const [started, setStarted] = useState<Pick<FilmSource, 'hlsUrl' | 'attach' | 'startTime'>>()
  const startTime = useRef(0)

  const readFilm = () =>
    files.read().catch((failure) => {
      // The player itself asks anew for addresses that have expired.
      if (getHlsFilesMap(typeSpecificProps).size) return typeSpecificProps
      throw failure
    })
  const fetchFilm = async () => {
    try {
      const hasStream = !!typeSpecificProps.hlsUrl
      const [film, stream] = await Promise.all([
        hasStream ? readFilm() : typeSpecificProps,
        hasStream ? import('./attachStream').catch(() => undefined) : undefined,
        VideoPlayer.fetchCode().catch(() => {}),
      ])
      // Of a stream whose files nobody knows the uploaded film is left.
      const hlsUrl = getHlsFilesMap(film).size ? film.hlsUrl : undefined
      setStarted({ hlsUrl, attach: stream?.attachStream, startTime: startTime.current })
    } catch {
      // Nobody knows the stream's files: the cover stays, to be pressed again.
    }
  }
  const start = (seconds?: number) => {
    // Who chooses another chapter meanwhile starts there.
    if (seconds !== undefined) startTime.current = seconds
    run(fetchFilm)
  }

  const firstClicked = useRef<EventTarget>(null)
  /** Who double-clicks on a button or a chapter that makes way for the film would pause it with the second click. */
  const keepPlaying = (event: MouseEvent) => {
    if (!isRepeatedClick(event)) firstClicked.current = event.target
    else if (event.target !== firstClicked.current) event.preventDefault()
  }

  return (
    <ChaptersMenuContextProvider onStart={start}>
      <Frame className="video-player-container" onClickCapture={keepPlaying}>
        {started ? (
          <VideoPlayer
            source={{ ...started, src, files }}
            poster={selectedThumbnail ?? undefined}
            subtitles={typeSpecificProps.subtitles}
            {...reports}
          />
        ) : (
          <VideoCover picture={selectedThumbnail} isStarting={isStarting} onPlay={() => start()} />
        )}
        <ChapterMenu {...chapters} />
      </Frame>
    </ChaptersMenuContextProvider>
  )
}
