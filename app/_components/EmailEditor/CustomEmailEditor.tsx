import { useLatest } from 'kits/react-tools/useLatest'
import { type CSSProperties, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { mailDesigner } from '~/config/mailDesigner'
import { loadMailDesigner } from './loadMailDesigner'
import type { DisplayMode, MailDesigner } from './mailDesigner'

export interface CustomEmailEditorRef {
  /** Nothing until the designer has loaded. */
  readonly editor?: MailDesigner
}

interface CustomEmailEditorProps {
  ref?: Ref<CustomEmailEditorRef>
  /** Id of the element that the designer fills. */
  editorId?: string
  onReady?: () => void
  minHeight?: CSSProperties['minHeight']
  displayMode?: DisplayMode
}

const tools = {
  form: { enabled: false },
  'custom#brevanto_content': {
    properties: {
      content_types: {
        editor: {
          data: {
            options: [
              { label: 'App Links', value: '[AppLinks]' },
              { label: 'Featured Posts', value: '[FeaturedPosts]' },
            ],
          },
        },
      },
    },
  },
}

let count = 0

/** The hosted designer of mails and pages, set up for this client. */
export function CustomEmailEditor({
  ref,
  editorId,
  onReady,
  minHeight = 500,
  displayMode = 'email',
}: CustomEmailEditorProps) {
  const [ownId] = useState(() => editorId ?? `editor-${++count}`)
  const id = editorId ?? ownId
  const place = useRef<HTMLDivElement>(null)
  const editor = useRef<MailDesigner>(undefined)
  const latest = useLatest(onReady)

  useImperativeHandle(
    ref,
    () => ({
      get editor() {
        return editor.current
      },
    }),
    [],
  )

  useEffect(() => {
    const element = place.current!
    let isGone = false
    async function start() {
      const designer = await loadMailDesigner()
      if (isGone) return
      const { projectId } = mailDesigner
      editor.current = designer.createEditor({ id, projectId, displayMode, tools, source: __CLIENT__ })
      editor.current.addEventListener('editor:ready', () => !isGone && latest.current?.())
    }
    start().catch(console.error)
    return () => {
      isGone = true
      editor.current = undefined
      element.replaceChildren()
    }
  }, [id, displayMode, latest])

  return (
    <div style={{ display: 'flex', minHeight }}>
      <div ref={place} id={id} style={{ flex: 1 }} />
    </div>
  )
}
