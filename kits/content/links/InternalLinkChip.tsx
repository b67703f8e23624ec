/*
 * Draws a link to a page of the tenant, either as an anchor that keeps its stored content or as a
 * chip with the app's icon and a name. Both forms share one `href` and one click handler: a plain
 * click goes to `onInternalLinkClick` from the context, one with a modifier key stays with the
 * browser.
 */
import type { Element } from 'html-react-parser'
import { whiteLabelAppSettings } from 'kits/settings-theme/settings/builtInSettings'
import { inkOf, styled, TextBody } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { convertChildren } from '../convertChildren'
import { useHTMLContentContext } from '../HTMLContentContext'
import { opensApart, PlainLink, storedLook } from './linkParts'

const Chip = styled(PlainLink)(({ theme }) => ({
  display: 'inline-flex',
  alignItems: 'center',
  gap: '0.25rem',
  maxWidth: '100%',
  boxSizing: 'border-box',
  padding: '0 0.375rem',
  borderRadius: '0.375rem',
  backgroundColor: theme.color.neutral[100],
  fontSize: '0.9rem',
  verticalAlign: 'text-bottom',
}))

/**
 * A flex item won't shrink below its content by default; `minWidth: 0` lets long names wrap within
 * the chip.
 */
const Name = styled(TextBody)(({ theme: { color } }) => ({
  minWidth: 0,
  color: inkOf(color.primary, color),
  fontSize: 'inherit',
  overflowWrap: 'anywhere',
}))

export interface InternalLinkChipProps {
  pathName: string
  /**
   * Brings its own "?" when not empty, as it is joined directly to `pathName`.
   */
  queryString?: string
  /** What the page is called. */
  text?: string | null
  /**
   * While true, the path is shown even if `text` is set.
   */
  loading?: boolean
  /** The anchor, where the link was one: it keeps what it holds. */
  node?: Element
  ssr?: boolean
}

/** A link to one of the tenant's own pages. */
export function InternalLinkChip({
  pathName,
  queryString = '',
  text = '',
  loading = false,
  node,
  ssr,
}: InternalLinkChipProps) {
  const { appIconUrl, onInternalLinkClick } = useHTMLContentContext()
  const link = {
    // Markup that is sent elsewhere would be read on another host.
    href: ssr ? undefined : pathName + queryString,
    onClick: (event: MouseEvent) => {
      if (opensApart(event)) return
      event.preventDefault()
      onInternalLinkClick?.({ pathName, queryString })
    },
  }
  // `text` and `loading` have no effect in this form.
  if (node)
    return (
      <PlainLink {...storedLook(node)} {...link}>
        {convertChildren(node)}
      </PlainLink>
    )
  // "logo.png" becomes "logo_15x15.png". A missing or empty icon address falls back to the
  // built-in logo.
  const icon = appIconUrl?.replace('.png', '_15x15.png') || whiteLabelAppSettings['com.brevanto.all'].app_logo
  return (
    <Chip {...link}>
      <img src={icon} alt="" width={15} height={15} />
      <Name>{(!loading && text) || pathName}</Name>
    </Chip>
  )
}
