import { styled, TextBadge } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useProcessingVideo } from '~/graphql/hooks/attachments/subscriptions/attachmentsSubscriptionHooksIndex'
import { VideoPlaceholder } from './VideoBox'

const Badge = styled(TextBadge)({
  padding: '0.5rem',
  borderRadius: 6,
  background: 'rgb(0 0 0 / 70%)',
  color: '#fff',
})

export function VideoProcessing({ attachmentId }: { attachmentId: number }) {
  useProcessingVideo({ attachmentId })
  return (
    <VideoPlaceholder>
      <Badge role="status">
        <Translate id="video_is_processing" defaultText="Video is processing" />
      </Badge>
    </VideoPlaceholder>
  )
}
