/*
 * Shows a sent e-mail for reading only: its recipients, its subject and its content, which
 * PreviewFrame draws from the HTML. Nothing is loaded or changed here, as everything comes in
 * through the props. The subject carries titleId, so it can serve as the dialog's title.
 */
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Column, styled, T5, T6 } from 'kits/settings-theme/themeIndex'
import { PreviewFrame } from '~/_components/EmailEditor/PreviewFrame'

const Box = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  boxSizing: 'border-box',
  width: '37.5rem',
  maxWidth: 'calc(100vw - 3rem)',
  height: '37.5rem',
  maxHeight: '60vh',
  overflowY: 'auto',
  padding: '1rem',
})
const Lines = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'auto 1fr',
  alignItems: 'baseline',
  gap: '0.5rem',
  overflowWrap: 'anywhere',
})
/**
 * The addresses are joined with line breaks, which pre-line keeps, so each stands on its own line.
 * A long list scrolls within its 10rem instead of pushing the content down.
 */
const Recipients = styled(T6)({ maxHeight: '10rem', overflowY: 'auto', whiteSpace: 'pre-line' })

interface SentEmailPreviewModalBodyProps extends ModalBodyProps {
  emails: string[]
  subjectText: string
  htmlBody: string
}

/** A digest as it went out, and to whom. */
export default function SentEmailPreviewModalBody({
  emails,
  subjectText,
  htmlBody,
  titleId,
}: SentEmailPreviewModalBodyProps) {
  return (
    <Box>
      <Lines>
        <T5 as="h2">Recipients:</T5>
        {/* the keyboard scrolls what has the focus */}
        <Recipients as="div" tabIndex={0}>
          {emails.join('\n')}
        </Recipients>
        <T5 as="h2">Subject:</T5>
        <T6 id={titleId}>{subjectText}</T6>
      </Lines>
      <Column>
        <T5 as="h2">Email content:</T5>
        <PreviewFrame html={htmlBody} />
      </Column>
    </Box>
  )
}
