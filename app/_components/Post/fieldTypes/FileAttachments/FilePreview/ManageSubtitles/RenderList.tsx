import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { useTranslate } from '~/_translate/useTranslate'
import { useSubtitles } from '~/graphql/hooks/attachments/query/useSubtitles'
import { nameOf } from '~/graphql/hooks/attachments/subtitleLabels'
import type { ManageSubtitlesProps } from './ManageSubtitles'
import { SubtitleItem } from './SubtitleItem'

const List = styled('ul')({ margin: 0, padding: 0, listStyle: 'none', '&:empty': { display: 'none' } })

export function RenderList({ attachmentId, provisionedSubtitles }: Omit<ManageSubtitlesProps, 'open'>) {
  const { data: tracks, loading, error, refetch } = useSubtitles({ attachmentId })
  /** Where the member goes on after a label. A renamed track comes back as another one. */
  const [next, setNext] = useState<string>()
  const loadingText = useTranslate({ id: 'loading', defaultText: 'Loading...' })
  const files = new Map(provisionedSubtitles.map(({ type, file }) => [type.toLowerCase(), file]))

  if (!tracks && loading) return <Icon icon={faCircleNotch} spin label={loadingText} />
  if (!tracks) return <ReadFailure error={error} onRetry={refetch} />
  return (
    <List>
      {tracks.map((track) => (
        <SubtitleItem
          key={track}
          attachmentId={attachmentId}
          subtitle={track}
          getProvisionedVersion={(label) => files.get(label) ?? ''}
          isNext={next === nameOf(track)}
          onNext={setNext}
        />
      ))}
    </List>
  )
}
