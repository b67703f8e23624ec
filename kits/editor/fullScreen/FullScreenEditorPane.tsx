import { edgeProps } from 'kits/resizing/edgeProps'
import { RightHandle } from 'kits/resizing/ResizeHandles'
import { useStoredWidth } from 'kits/resizing/useStoredWidth'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { Resizable } from 're-resizable'
import { type ReactNode, useState } from 'react'

/** The text scrolls within its editor, long code scrolls here. */
const Content = styled('div')({ height: '100%', overflow: 'auto' })

const limits = [352, 1000] as const

/** The editor's part of the screen. The device remembers how wide the member made it. */
export function FullScreenEditorPane({ children }: { children: ReactNode }) {
  const [half] = useState(() => window.innerWidth / 2)
  const [width, setWidth] = useStoredWidth(LocalStorageKey.fullScreenEditor, half, limits)
  const name = useText('editor_width', 'Width of the editor')
  return (
    <Resizable
      size={{ width, height: '100%' }}
      style={{ flexShrink: 1 }} // the preview keeps some room in a narrow window
      {...edgeProps({ side: 'right', name, Handle: RightHandle, width, limits, setWidth })}
    >
      <Content>{children}</Content>
    </Resizable>
  )
}
