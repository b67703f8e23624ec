import { readableInk, styled, T7, TextBody } from 'kits/settings-theme/themeIndex'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { FilesSummary } from './FilesSummary'

const List = styled('ul')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  margin: 0,
  padding: 0,
  listStyle: 'none',
  overflowWrap: 'anywhere',
  a: { color: readableInk(theme.color.primary, theme) },
}))
const Caption = styled(T7)(({ theme }) => ({ marginTop: '0.125rem', color: theme.color.neutral[500] }))

interface FileAttachmentsViewModeProps {
  fileItems: Attachment[]
  /** Says how many there are. */
  showTopSummary?: boolean
  /** Of all in one archive, on the tenant's main domain. */
  attachmentDownloadUrl?: string
}

/** The files of a post, a comment or a profile, for its readers. Images of a text are shown there. */
export function FileAttachmentsViewMode({
  fileItems,
  showTopSummary,
  attachmentDownloadUrl,
}: FileAttachmentsViewModeProps) {
  const files = fileItems.filter(({ draft, inline }) => !draft && !inline)
  if (!files.length) return null
  return (
    <div>
      {showTopSummary && <FilesSummary count={files.length} attachmentDownloadUrl={attachmentDownloadUrl} />}
      <List>
        {files.map(({ id, name, url, note, typeSpecificProps }) => (
          <li key={id}>
            <TextBody>
              <a href={typeSpecificProps?.dlUrl || url} target="_blank" rel="noopener">
                {name}
              </a>
            </TextBody>
            {note && <Caption>{note}</Caption>}
          </li>
        ))}
      </List>
    </div>
  )
}
