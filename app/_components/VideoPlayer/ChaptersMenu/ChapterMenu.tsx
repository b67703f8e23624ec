import { T4 } from 'kits/settings-theme/themeIndex'
import type { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import type { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import { useChaptersMenu } from '../ChaptersMenuContext'

export interface ChapterMenuProps {
  attachmentId: number
  useVideoChaptersHook: typeof useVideoChapters
  useUpdateVideoChaptersHook: typeof useUpdateVideoChapters
  userCanEdit?: boolean
  /** Without chapters there is no tray. */
  hideChaptersOnEmpty?: boolean
}

/** The chapters of a film. Stands in the positioned box around the player, within its `ChaptersMenuContextProvider`. */
export function ChapterMenu({ attachmentId, useVideoChaptersHook }: ChapterMenuProps) {
  const { data } = useVideoChaptersHook({ attachmentId })
  const { setChapterTime } = useChaptersMenu()
  if (!data?.chapters?.length) return null
  return (
    <details style={{ position: 'absolute', top: 0, right: 0, zIndex: 1, background: 'white' }}>
      <summary>
        <T4>Chapters</T4>
      </summary>
      {data.chapters.map(({ label, time }) => (
        <button type="button" key={`${time} ${label}`} onClick={() => setChapterTime(Number(time))}>
          {label}
        </button>
      ))}
    </details>
  )
}
