import 'kits/content/frView.css'
import { picturesToStore } from 'kits/content/HTMLContentContainer'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { areaLook } from './engine/look/areaLook'
import { popupLook } from './engine/look/popupLook'
import { toolbarLook } from './engine/look/toolbarLook'

interface EditorStylesProps {
  /** Of the text, in px. */
  minHeight?: number
  /** Of the text, in px; a longer text scrolls. Not in full screen. */
  maxHeight?: number
  hideToolbar?: boolean
  toolbarBottom?: boolean
  /** The editor is as high as the screen. */
  fullScreen?: boolean
  /** The owner stores the pictures. */
  storesImages?: boolean
}
const own = new Set<PropertyKey>([
  'minHeight',
  'maxHeight',
  'hideToolbar',
  'toolbarBottom',
  'fullScreen',
  'storesImages',
])

const TOOLBAR_HEIGHT = 45
/** The frame around the full-screen editor. */
const SCREEN_HEIGHT = 'calc(100dvh - 0.5rem - 4px)'

/** The look of the editor. */
export const EditorStyles = styled('div', { shouldForwardProp: (name) => !own.has(name) })<EditorStylesProps>(
  ({ theme, minHeight = 40, maxHeight, hideToolbar, toolbarBottom, fullScreen, storesImages }) => {
    const { color } = theme
    const buttonLine = fullScreen ? '4rem' : '2.5rem'
    return [
      toolbarLook(theme),
      areaLook(theme),
      popupLook(theme),
      {
        position: 'relative',
        borderRadius: 6,
        minHeight: fullScreen ? SCREEN_HEIGHT : hideToolbar ? minHeight : minHeight + TOOLBAR_HEIGHT,
        transition: 'min-height 200ms',
        color: color.neutral[600],

        '.jodit-container': {
          display: 'flex',
          flexDirection: toolbarBottom ? 'column-reverse' : 'column',
          boxSizing: 'border-box',
          border: fullScreen ? 0 : `1px solid ${color.neutral[300]}`,
          borderRadius: 6,
          background: color.white,
          height: fullScreen ? SCREEN_HEIGHT : undefined,
        },
        '.jodit-toolbar__box': {
          display: hideToolbar ? 'none' : undefined,
          [toolbarBottom ? 'borderTop' : 'borderBottom']: `2px solid ${color.neutral[300]}`,
        },
        '.jodit-wysiwyg': {
          minHeight: fullScreen ? undefined : minHeight,
          maxHeight: fullScreen ? undefined : maxHeight,
          scrollPaddingBottom: toolbarBottom ? undefined : buttonLine, // the line that is written too
          transition: 'min-height 200ms',
        },
        // clear of the button that expands the editor, or opens full screen
        '.jodit-wysiwyg, && .cm-content': toolbarBottom ? { paddingRight: '2.25rem' } : { paddingBottom: buttonLine },
        '.jodit-wysiwyg.fr-view': storesImages && picturesToStore,
        '.cm-editor': { maxHeight: fullScreen ? undefined : maxHeight },
        '&& .cm-content': { minHeight: fullScreen ? `calc(${SCREEN_HEIGHT} - 3rem)` : minHeight },

        '.fr-focus-border-box': { position: 'absolute', inset: '-0.25rem', borderRadius: 8, pointerEvents: 'none' },
        '&.focused > .fr-focus-border-box': { border: '2px solid', borderColor: readableInk(color.primary, theme) },
      },
    ]
  },
)
