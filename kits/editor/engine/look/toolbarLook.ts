import type { Theme } from 'kits/settings-theme/themeIndex'

/** The buttons of the toolbar, and those in its menus. */
export const toolbarLook = ({ color }: Theme) =>
  ({
    '.jodit-toolbar__box': { flex: 'none', padding: '0.125rem' },
    '.jodit-ui-group': { display: 'flex', flexWrap: 'wrap' },
    '.jodit-ui-spacer': { flex: 'auto' },
    '.jodit-toolbar__box .jodit-ui-group_separated_true + .jodit-ui-group_separated_true': {
      marginLeft: 2,
      paddingLeft: 2,
      borderLeft: `1px solid ${color.neutral[200]}`,
    },
    '.jodit-toolbar-button': { display: 'flex' },
    '.jodit-toolbar-button__trigger': { display: 'none' }, // the button itself opens its menu
    '.jodit-toolbar-button__button': {
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      minWidth: '2.25rem',
      height: '2.375rem',
      padding: '0 0.5rem',
      border: 0,
      borderRadius: 6,
      background: 'none',
      color: 'inherit',
      font: 'inherit',
      fontWeight: 600,
      cursor: 'pointer',
      transition: 'background-color 150ms',
      '&:hover': { background: `color-mix(in srgb, currentColor 10%, transparent)` },
      '&[aria-pressed=true], &[aria-expanded=true]': {
        background: `color-mix(in srgb, currentColor 18%, transparent)`,
      },
      '&:disabled': { opacity: 0.4, cursor: 'default', background: 'none' },
      '&:focus-visible': { outline: '2px solid currentColor', outlineOffset: -2 },
    },
    '.jodit-icon': { display: 'block', width: '1.125rem', height: '1rem', fill: 'currentColor' },
  }) as const
