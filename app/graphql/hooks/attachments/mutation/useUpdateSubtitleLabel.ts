/*
 * Renames a subtitle track, then reads the film's tracks and the attachment again.
 */
import type { UpdateSubtitleInput } from '~/graphql/gql/generated'
import { UPDATE_SUBTITLE_LABEL } from '~/graphql/gql/src/attachment/mutation/updateSubtitleLabel'
import { anyAnswer } from '~/graphql/polyfill/useChange'
import { readLabel } from '../subtitleLabels'
import { readSubtitlesAgain, useAttachmentChange } from './useAttachmentChange'

/** Gives one subtitle track of a film another label. */
export function useUpdateSubtitleLabel({ attachmentId, subtitleTrack }: Omit<UpdateSubtitleInput, 'label'>) {
  // After a failure it still counts as done if the old name is gone and a track has the new label:
  // "harbour-en.vtt" has given way to "harbour-de.vtt" for "de".
  const [update, state] = useAttachmentChange(
    attachmentId,
    anyAnswer(UPDATE_SUBTITLE_LABEL),
    readSubtitlesAgain,
    (tracks, { input }) => !tracks.includes(subtitleTrack) && tracks.some((track) => readLabel(track) === input.label),
  )
  const updateSubtitleLabel = ({ label }: { label: string }) =>
    update({ input: { attachmentId, subtitleTrack, label } })
  return { ...state, updateSubtitleLabel }
}
