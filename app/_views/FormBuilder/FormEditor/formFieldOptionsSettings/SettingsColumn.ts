/*
 * A flex column that keeps an even gap between the controls stacked in it.
 */
import { styled } from 'kits/settings-theme/themeIndex'

export const SettingsColumn = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })
