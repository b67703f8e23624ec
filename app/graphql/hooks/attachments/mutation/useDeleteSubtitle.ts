import type { UpdateSubtitleInput } from '~/graphql/gql/generated'
import { DELETE_SUBTITLE } from '~/graphql/gql/src/attachment/mutation/deleteSubtitle'
import { anyAnswer } from '~/graphql/polyfill/useChange'
import { readSubtitlesAgain, useAttachmentChange } from './useAttachmentChange'

/** Takes one subtitle track from a film. Whoever has done it, it counts as done. */
export function useDeleteSubtitle({ attachmentId, subtitleTrack }: Omit<UpdateSubtitleInput, 'label'>) {
  const [remove, state] = useAttachmentChange(
    attachmentId,
    anyAnswer(DELETE_SUBTITLE),
    readSubtitlesAgain,
    (tracks) => !tracks.includes(subtitleTrack),
  )
  return { ...state, deleteSubtitle: () => remove({ input: { attachmentId, subtitleTrack } }) }
}
