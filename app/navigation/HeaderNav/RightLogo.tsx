import { sanitizeHTML } from 'kits/content/sanitizeHTML'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { HomeLink } from './HomeLink'

const Frame = styled(HomeLink)({
  flex: '0 1 auto',
  display: 'flex',
  alignItems: 'center',
  minWidth: '2.5rem',
  maxWidth: 'min(12rem, 20vw)',
  height: '2.8125rem',
  overflow: 'hidden',
  // whatever its style says, the content stays within
  contain: 'paint',
  borderRadius: 6,
  color: 'inherit',
  textDecoration: 'none',
  '&:focus-visible': { outlineOffset: -2 },
  '& img': { display: 'block', maxWidth: '100%', height: 'auto', maxHeight: '2.8125rem' },
})

/** What a page in one of the client's frames shows at the right end of the bar: as a whole one link, home. */
export function RightLogo({ html }: { html: string }) {
  const content = useMemo(() => ({ __html: sanitizeHTML(html, 'a') }), [html])
  return (
    <Frame aria-label={useTranslate({ id: 'home', defaultText: 'Home' })}>
      {/* biome-ignore lint/security/noDangerouslySetInnerHtml: sanitised above */}
      <div inert dangerouslySetInnerHTML={content} />
    </Frame>
  )
}
