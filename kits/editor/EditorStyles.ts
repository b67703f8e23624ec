import { styled } from 'kits/settings-theme/themeIndex'

/** The look of the editor. */
export const EditorStyles = styled('div')(({ theme }) => ({
  position: 'relative',
  borderRadius: 6,
  '.fr-focus-border-box': { position: 'absolute', inset: '-0.25rem', borderRadius: 8, pointerEvents: 'none' },
  '&.focused > .fr-focus-border-box': { border: `2px solid ${theme.color.primary}` },
}))
