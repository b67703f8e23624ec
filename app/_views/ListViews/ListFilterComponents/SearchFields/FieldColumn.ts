/*
 * Stacks its children with an even gap of 1rem.
 */
import { styled } from 'kits/settings-theme/themeIndex'

export const FieldColumn = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })
