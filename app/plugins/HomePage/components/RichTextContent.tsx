import { styled } from 'kits/settings-theme/themeIndex'
import { StoredText } from '~/_components/Post/fieldTypes/PostTextarea/StoredText'
import type { RichTextProps } from '../HomePageLayout'

const Column = styled('div')({
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: '37.5rem',
  margin: '0 auto',
  padding: '0 0.5rem',
  lineHeight: 1.5,
  overflowWrap: 'anywhere',
  a: { textDecoration: 'underline' }, // on a coloured card they have the colour of the text
})

export const RichTextContent = ({ textContent = '', inlineAttachments }: RichTextProps) => (
  <Column>
    <StoredText text={textContent} attachments={inlineAttachments} />
  </Column>
)
