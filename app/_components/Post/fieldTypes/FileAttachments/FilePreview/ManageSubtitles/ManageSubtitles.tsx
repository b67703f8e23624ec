import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import { Translate } from '~/_translate/Translate'
import { Fold } from '../Fold'
import { RenderList } from './RenderList'
import { UploadSubtitleButton } from './UploadSubtitleButton'

const Content = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  minHeight: 0,
  // room for the rings of what has the focus
  margin: '0 -0.25rem',
  padding: '0 0.25rem',
  overflow: 'hidden',
  '& > :last-child': { marginBottom: '0.25rem' },
})
const Heading = styled(T6)({ marginTop: '0.5rem' })

export interface ManageSubtitlesProps {
  /** Unfolded. */
  open: boolean
  attachmentId: number
  /** The files that players show, from the film's properties. */
  provisionedSubtitles: { type: string; file: string }[]
}

/** The subtitle tracks of a film, and what its author can do with them. */
export function ManageSubtitles({ open, attachmentId, provisionedSubtitles }: ManageSubtitlesProps) {
  const headingId = useId()
  return (
    <Fold data-open={open || undefined} inert={!open} role="group" aria-labelledby={headingId}>
      <Content>
        <Heading id={headingId}>
          <Translate id="manage_subtitles" defaultText="Manage subtitles" />
        </Heading>
        <RenderList attachmentId={attachmentId} provisionedSubtitles={provisionedSubtitles} />
        <UploadSubtitleButton attachmentId={attachmentId} />
      </Content>
    </Fold>
  )
}
