import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { styled, T5, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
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
const Line = styled('div')({ display: 'flex', gap: '0.5rem' })
const Recipients = styled(T6)({ maxHeight: '10rem', overflowY: 'auto', whiteSpace: 'pre-line' })

const Name = ({ id, children }: { id?: string; children: ReactNode }) => (
  <T5 as="h2" id={id} style={{ flex: 'none' }}>
    {children}
  </T5>
)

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
      <Line>
        <Name>Recipients:</Name>
        {/* the keyboard scrolls what has the focus */}
        <Recipients as="div" tabIndex={0}>
          {emails.join('\n')}
        </Recipients>
      </Line>
      <Line>
        <Name>Subject:</Name>
        <T6 id={titleId}>{subjectText}</T6>
      </Line>
      <div>
        <Name>Email content:</Name>
        <PreviewFrame html={htmlBody} />
      </div>
    </Box>
  )
}
