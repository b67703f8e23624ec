/*
 * Builds the HTML that plays a file on another site and shows it in a read-only box. The box takes
 * the focus when it appears, and any focus selects the whole text, ready to be copied.
 */
import { keyframes } from '@emotion/react'
import { escape as escapeHTML } from 'es-toolkit/string'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'

/**
 * Has no end state, so the box grows to whatever height its style gives it.
 */
const open = keyframes({ from: { height: 0, opacity: 0 } })
const Code = styled('textarea')(({ theme: { color, focusVisible } }) => ({
  boxSizing: 'border-box',
  width: '100%',
  height: '4rem',
  padding: '0.5rem',
  border: `1px solid ${color.neutral[300]}`,
  borderRadius: 6,
  background: color.neutral[50],
  color: color.neutral[600],
  font: '0.75rem/1.4 monospace',
  resize: 'none',
  animation: `${open} 200ms`,
  '&:focus-visible': focusVisible,
  '@media (prefers-reduced-motion: reduce)': { animation: 'none' },
}))

/** Shows the file on other pages. Some of them read the attributes by their order. */
export const getEmbedCode = (domain: string, id: number | string) => {
  // The id is encoded for the query first, and the finished address then escaped for the
  // attribute; an id of 7& gives 7%26.
  const address = `https://${domain}/views?embedVideoPlayer=${encodeURIComponent(id)}`
  return `<iframe width="720" height="480" src="${escapeHTML(address)}" frameborder="0" allowfullscreen scrolling="no"></iframe>`
}

export function EmbedCode({ id }: { id: number }) {
  const { domain_name: domain = '' } = useAppSettings()
  const label = useTranslate({ id: 'share_video', defaultText: 'Embed code' })
  return (
    <Code
      readOnly
      autoFocus // to be copied at once
      aria-label={label}
      value={getEmbedCode(domain, id)}
      onFocus={({ target }) => target.select()}
    />
  )
}
