import { Icon } from 'kits/icons/iconIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { Link } from 'react-router'
import { getIconByType } from './HighlightType'

const Frame = styled(Link)(({ theme: { color } }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.75rem',
  color: 'inherit',
  textDecoration: 'none',
  '&[data-selected]': { color: color.derivedSecondaryText },
  // The card around it would cut off a ring outside.
  '&:focus-visible': { borderRadius: '0.375rem', outlineOffset: -2 },
}))
const Square = styled('span')(({ theme: { color } }) => ({
  flex: 'none',
  width: '2.5rem',
  height: '2.5rem',
  background: color.primary,
  color: color.primaryText,
}))

export interface HighlightBaseProps {
  /** A `HighlightType`; others have no icon. */
  type?: string
  label?: string | null
  value?: number | string | null
  href: string
  selected?: boolean
}

/** A line that tells how much of something waits for the member, and leads there. */
export function HighlightBase({ type, label, value, href, selected = false }: HighlightBaseProps) {
  const icon = getIconByType(type)
  return (
    <Frame to={href} aria-label={value ? undefined : (label ?? type)} data-selected={selected || undefined}>
      <Square>{icon && <Icon icon={icon} />}</Square>
      {!!value && (
        <T4>
          {value} {label}
        </T4>
      )}
    </Frame>
  )
}
