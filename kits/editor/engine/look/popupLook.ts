import type { Theme } from 'kits/settings-theme/themeIndex'

/** Menus and forms that the toolbar opens: dark on a light page, light on a dark one. */
export const popupLook = ({ color, font, shadow }: Theme) =>
  ({
    '.jodit-popup': {
      position: 'fixed',
      zIndex: 20_000, // above modals, where browsers know no layer of its own for it
      inset: 'auto',
      margin: 0,
      padding: '0.25rem',
      border: 0,
      borderRadius: 6,
      boxSizing: 'border-box',
      maxWidth: 'calc(100vw - 1rem)',
      maxHeight: 'calc(100dvh - 1rem)',
      overflow: 'auto',
      background: color.neutral[600],
      color: color.white,
      boxShadow: shadow.dark,
      fontFamily: font.family,
      fontSize: '0.875rem',
      lineHeight: '1.25rem',

      '.jodit-toolbar-button__button:hover, .jodit-toolbar-button__button[aria-pressed=true]': {
        background: `color-mix(in srgb, ${color.white} 20%, transparent)`,
      },
      '[class*=_mode_horizontal] .jodit-ui-group_line_true': { maxWidth: '15rem' },
      '[class*=_mode_vertical] .jodit-ui-group': { flexDirection: 'column', alignItems: 'stretch' },
      '[class*=_mode_vertical] .jodit-toolbar-button__button': { width: '100%', justifyContent: 'start' },
      ':focus-visible': { outline: `2px solid ${color.white}`, outlineOffset: -2 },

      '.panel': {
        display: 'flex',
        flexDirection: 'column',
        gap: '0.75rem',
        width: '17rem',
        maxWidth: '100%',
        padding: '0.5rem',
        boxSizing: 'border-box',
      },
      label: { display: 'flex', alignItems: 'center', gap: '0.5rem', cursor: 'pointer' },
      '.field': { flexDirection: 'column', alignItems: 'stretch', gap: '0.25rem', fontWeight: 600 },
      'input[type=checkbox]': { width: '1.125rem', height: '1.125rem', margin: 0, accentColor: color.primary },
      'input[type=text]': {
        boxSizing: 'border-box',
        width: '100%',
        height: '2.5rem',
        padding: '0 0.5rem',
        border: 0,
        borderRadius: 6,
        background: color.white,
        color: color.neutral[600],
        font: `${font.style} 600 1rem/1.25rem ${font.family}`, // phones zoom in on smaller letters
        '&::placeholder': { color: color.neutral[500], fontWeight: 400, opacity: 1 },
      },
      '.choices': { display: 'flex', flexWrap: 'wrap', gap: '0.5rem 1rem' },
      '.actions': { display: 'flex', flexWrap: 'wrap', justifyContent: 'end', gap: '0.5rem' },
      '.panel button': {
        minHeight: '2.25rem',
        padding: '0 1rem',
        border: `2px solid ${color.white}`,
        borderRadius: 6,
        background: color.white,
        color: color.neutral[600],
        font: `${font.style} 600 0.875rem/1.25rem ${font.family}`,
        cursor: 'pointer',
        '&.secondary': { background: 'none', color: 'inherit' },
        '&:focus-visible': { outlineOffset: 2 },
      },

      '.colors': { display: 'grid', gap: '0.125rem' },
      '.color': {
        height: '2rem',
        padding: 0,
        border: `1px solid color-mix(in srgb, ${color.white} 30%, transparent)`,
        borderRadius: 6,
        cursor: 'pointer',
      },
      '.color.remove': {
        background: `linear-gradient(to top right, ${color.white} 46%, #d93025 46% 54%, ${color.white} 54%)`,
      },

      '.jodit-form__inserter': { padding: '0.25rem', textAlign: 'center' },
      '.jodit-form__container > div': { display: 'flex' },
      '.jodit-form__container [role=gridcell]': {
        boxSizing: 'border-box',
        width: '1.5rem',
        height: '1.5rem',
        margin: 1,
        border: `1px solid color-mix(in srgb, ${color.white} 60%, transparent)`,
        borderRadius: 3,
        cursor: 'pointer',
        '&.jodit_hovered': { background: color.white },
      },
      '.jodit-form__center': { display: 'block' },
    },
  }) as const
