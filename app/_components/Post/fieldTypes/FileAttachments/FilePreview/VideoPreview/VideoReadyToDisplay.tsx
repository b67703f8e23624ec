import { Button } from 'kits/buttons/Button'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ProvisionedVideo } from '~/_components/VideoPlayer/ProvisionedVideo'
import { Translate } from '~/_translate/Translate'
import { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'
import { useLazyAttachment } from '~/graphql/hooks/attachments/query/useLazyAttachment'
import { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import { useMarkTrainingCompleted } from '~/graphql/hooks/posts/mutations/useMarkTrainingCompleted'
import { useTrackUserVideoViewTime } from '~/graphql/hooks/tracking/mutations/useTrackUserVideoViewTime'
import { CoverIndicator } from '../CoverIndicator'
import { ThumbnailPicker } from './ThumbnailPicker'
import type { VideoPreviewProps } from './VideoPreview'

const Player = styled('div')({
  position: 'absolute',
  inset: 0,
  '&[inert]': { visibility: 'hidden' }, // its chapters would stand out from behind the pictures to choose from
  // the mark of the picture goes with it: the player's controls take its place
  '&:has(video) + div': { display: 'none' },
})
const Corner = styled('div')({ position: 'absolute', top: '0.5rem', left: '0.5rem' })

interface VideoReadyToDisplayProps extends Omit<VideoPreviewProps, 'name'> {
  typeSpecificProps: VideoProperties
}

export function VideoReadyToDisplay({
  attachmentId,
  src,
  typeSpecificProps,
  selectedThumbnail,
  onThumbnailChange,
  isCover = false,
  userCanEdit,
}: VideoReadyToDisplayProps) {
  const postId = usePostContextState(({ state }) => state.postId)
  const { trackUserVideoViewTime } = useTrackUserVideoViewTime({ atomId: attachmentId })
  const completion = useMarkTrainingCompleted({ attachmentId })
  const { thumbnails = [] } = typeSpecificProps
  const picture = selectedThumbnail || thumbnails[0]
  const [picker, setPicker] = useState<'open' | 'closed'>()
  const isPicking = picker === 'open'
  return (
    <>
      <Player inert={isPicking}>
        <ProvisionedVideo
          attachmentId={attachmentId}
          postId={postId}
          src={src}
          selectedThumbnail={picture}
          typeSpecificProps={typeSpecificProps}
          userCanEdit={userCanEdit}
          trackUserVideoViewTime={trackUserVideoViewTime}
          useVideoChaptersHook={useVideoChapters}
          useUpdateVideoChaptersHook={useUpdateVideoChapters}
          useLazyAttachmentHook={useLazyAttachment}
          useMarkTrainingCompletedHook={() => completion}
        />
      </Player>
      <div>
        <CoverIndicator isCover={isCover} />
      </div>
      {onThumbnailChange && thumbnails.length > 0 && !isPicking && (
        <Corner>
          <Button
            quaternary
            width="fit-content"
            text={<Translate id="pick_thumbnail" defaultText="Pick thumbnail" />}
            autoFocus={!!picker} // the focus comes back from the pictures
            onClick={() => setPicker('open')}
          />
        </Corner>
      )}
      {isPicking && (
        <ThumbnailPicker
          thumbnails={thumbnails}
          chosen={picture}
          onChoose={onThumbnailChange}
          onClose={() => setPicker('closed')}
        />
      )}
    </>
  )
}
