import { styled } from 'kits/settings-theme/themeIndex'

/** Big enough for a thumb: at the right end of the nearest positioned container, or `relative` in the flow. */
export const ControlPlace = styled('span', { shouldForwardProp: (name) => name !== 'relative' })<{
  relative?: boolean
}>(({ relative }) => ({
  ...(relative ? { position: 'relative' } : { position: 'absolute', top: 0, bottom: 0, right: 0, margin: 'auto 0' }),
  display: 'block',
  flex: 'none',
  width: '2.5rem',
  height: '2.5rem',
}))
