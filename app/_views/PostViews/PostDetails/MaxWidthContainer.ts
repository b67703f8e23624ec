import { styled } from 'kits/settings-theme/themeIndex'

/** Keeps what is read in the middle, in lines of a readable length. */
export const MaxWidthContainer = styled('div', { shouldForwardProp: (name) => name !== 'size' })<{ size?: 'medium' }>(
  ({ size }) => ({ width: '100%', maxWidth: size === 'medium' ? '25rem' : '37.5rem', margin: '0 auto' }),
)
