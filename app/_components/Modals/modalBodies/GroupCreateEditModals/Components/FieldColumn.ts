import { styled } from 'kits/settings-theme/themeIndex'

/** The fields within a frame, below one another. */
export const FieldColumn = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', padding: '0.5rem' })
