import { styled, T7, TextBody } from 'kits/settings-theme/themeIndex'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'

const List = styled('ul')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  margin: 0,
  padding: 0,
  listStyle: 'none',
  overflowWrap: 'anywhere',
  a: { color: theme.color.primary },
}))
const Caption = styled(T7)(({ theme }) => ({ marginTop: '0.125rem', color: theme.color.neutral[500] }))

/** The files of a post, a comment or a profile, for its readers. */
export const FileAttachmentsViewMode = ({ fileItems }: { fileItems: Attachment[] }) => (
  <List>
    {fileItems
      .filter(({ draft }) => !draft)
      .map(({ id, name, url, note, typeSpecificProps }) => (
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
)
