import { styled, TextBadge } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useProcessingVideo } from '~/graphql/hooks/attachments/subscriptions/attachmentsSubscriptionHooksIndex'

const Place = styled('div')(({ theme }) => ({
  position: 'absolute',
  inset: 0,
  display: 'grid',
  placeItems: 'center',
  borderRadius: 6,
  background: theme.color.neutral[200],
}))
const Badge = styled(TextBadge)({
  padding: '0.5rem',
  borderRadius: 6,
  background: 'rgb(0 0 0 / 70%)',
  color: '#fff',
})

export function VideoProcessing({ attachmentId }: { attachmentId: number }) {
  useProcessingVideo({ attachmentId })
  return (
    <Place>
      <Badge role="status">
        <Translate id="video_is_processing" defaultText="Video is processing" />
      </Badge>
    </Place>
  )
}
