/*
 * Draws an empty frame in the size of the rich-text editor, with room for its toolbar at the top
 * or bottom and, if given, the text. The heights come from the same kit as the editor, for its
 * state that is not expanded.
 */
import { editorHeights } from 'kits/editor/editorHeights'
import { type WrappedFieldProps, withInputWrapper } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

/**
 * 44px of padding where the toolbar will be, and 1px of border above and below. `border-box`
 * counts both into the height, so they are added to the editor's own.
 */
const TOOLBAR_AND_FRAME = 46

const Frame = styled('div')(({ theme }) => ({
  boxSizing: 'border-box',
  overflow: 'hidden',
  padding: '44px 0.75rem 0',
  '&[data-toolbar-bottom]': { padding: '0 0.75rem 44px', '& > *': { paddingBottom: '0.5rem' } },
  border: `1px solid ${theme.color.neutral[300]}`,
  borderRadius: 6,
}))
const Text = styled('div')({ padding: '0.5rem 0 2.5rem' })

interface EditorPlaceProps extends WrappedFieldProps {
  hasDefaultMinHeight?: boolean
  hasMaxHeight?: boolean
  toolbarBottom?: boolean
  /** The text that the editor will show. */
  children?: ReactNode
}

/** Stands for a rich-text editor until it comes. It is as high: nothing moves then. */
export const EditorPlace = withInputWrapper(
  ({ hasDefaultMinHeight = true, hasMaxHeight = false, toolbarBottom, children }: EditorPlaceProps) => {
    const { minHeight, maxHeight } = editorHeights({ expanded: false, hasDefaultMinHeight, hasMaxHeight })
    // `|| undefined` drops the attribute: React would write `false` as "false", and the selector
    // in Frame matches whatever the value is.
    return (
      <Frame
        data-toolbar-bottom={toolbarBottom || undefined}
        style={{ minHeight: minHeight + TOOLBAR_AND_FRAME, maxHeight: maxHeight + TOOLBAR_AND_FRAME }}
      >
        {children && <Text data-words-of-place>{children}</Text>}
      </Frame>
    )
  },
)
