import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'

/** An icon on the tenant's colour. */
export const StyledIcon = styled(Icon)(({ theme: { color } }) => ({
  color: color.primaryText,
  cursor: 'pointer',
  // the square around it answers the pointer
  '&:hover': { backgroundColor: 'transparent' },
})) as typeof Icon

/** The square of one icon. */
export const StyleIconContainer = styled('div')(({ theme: { color } }) => ({
  width: 'fit-content',
  borderRadius: '0.375rem',
  backgroundColor: color.primary,
  transition: 'background-color 150ms',
  '@media (hover: hover)': { '&:hover': { backgroundColor: `color-mix(in srgb, ${color.primary}, white 10%)` } },
}))

/** The same square while what its icon stands for is switched on. */
export const StyledSelectedIconContainer = styled(StyleIconContainer)(({ theme: { color, shadow } }) => {
  const tint = `color-mix(in srgb, ${color.primary} 20%, ${color.white})`
  return {
    backgroundColor: tint,
    boxShadow: shadow.inner,
    '@media (hover: hover)': { '&:hover': { backgroundColor: tint } },
    '& .icon': { color: color.neutral[600] },
  }
})

export const StyleEditIconContainer = styled(StyleIconContainer)({})

/** A fixed row of squares above everything else, at the lower left. */
export const StyledOuterContainer = styled('div')({
  position: 'fixed',
  bottom: '0.5rem',
  left: '0.5rem',
  zIndex: 3000,
  display: 'flex',
  gap: '0.5rem',
})
