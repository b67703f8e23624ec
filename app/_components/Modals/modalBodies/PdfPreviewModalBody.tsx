import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { styled } from 'kits/settings-theme/themeIndex'

const Frame = styled('iframe')(({ theme }) => ({
  display: 'block',
  boxSizing: 'border-box',
  width: '80vw',
  height: '85vh',
  border: `2px solid ${theme.color.neutral[200]}`,
}))

interface PdfPreviewModalBodyProps extends ModalBodyProps {
  url: string
}

/** A document in the browser's own viewer. */
export default function PdfPreviewModalBody({ url, titleId }: PdfPreviewModalBodyProps) {
  return <Frame id={titleId} title="PDF" src={url} />
}
