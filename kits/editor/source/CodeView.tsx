import { faCode } from '@fortawesome/free-solid-svg-icons/faCode'
import { isPage } from 'kits/content/isPage'
import { Icon } from 'kits/icons/iconIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'

const SourceEditor = lazyPart(() => import('./SourceEditor'), <ContentLoader width="100%" height="6rem" />)

const Frame = styled('div')(({ theme }) => ({
  overflow: 'hidden',
  border: `1px solid ${theme.color.neutral[300]}`,
  borderRadius: 6,
}))
const Bar = styled('div')(({ theme }) => ({
  display: 'flex',
  justifyContent: 'flex-end',
  '&:first-of-type': { borderBottom: `2px solid ${theme.color.neutral[300]}` },
  '&:last-of-type': { borderTop: `2px solid ${theme.color.neutral[300]}` },
}))

export interface CodeViewProps {
  /** What is edited; another object takes its place, also with a text that was shown before. */
  code: { html: string }
  toolbarBottom: boolean
  onChange: (html: string) => void
  /** Back to the formatted text. */
  onClose: () => void
}

/** Edits the HTML itself. A text that is a page of its own has no other view. */
export function CodeView({ code, toolbarBottom, onChange, onClose }: CodeViewProps) {
  const [isOnlyCode, setIsOnlyCode] = useState(() => isPage(code.html))
  const showText = useText('show_formatted_text', 'Show formatted text')
  const handleChange = (typed: string) => {
    setIsOnlyCode(isPage(typed))
    onChange(typed)
  }
  const bar = !isOnlyCode && (
    <Bar>
      <Icon icon={faCode} size={2.25} label={showText} onClick={onClose} />
    </Bar>
  )
  return (
    <Frame>
      {!toolbarBottom && bar}
      <SourceEditor code={code} onChange={handleChange} />
      {toolbarBottom && bar}
    </Frame>
  )
}
