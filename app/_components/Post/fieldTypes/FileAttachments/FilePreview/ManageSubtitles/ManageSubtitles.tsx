import { T6 } from 'kits/settings-theme/themeIndex'
import { useSubtitles } from '~/graphql/hooks/attachments/query/useSubtitles'

export interface ManageSubtitlesProps {
  /** Unfolded. */
  open: boolean
  attachmentId: number
  /** The files that players show, from the film's properties. */
  provisionedSubtitles: { type: string; file: string }[]
}

/** The subtitle tracks of a film, and what its author can do with them. */
export function ManageSubtitles({ open, attachmentId }: ManageSubtitlesProps) {
  const { data } = useSubtitles({ attachmentId })
  if (!open) return null
  return data?.map((track) => <T6 key={track}>{track}</T6>)
}
