import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useMemo, useRef, useState } from 'react'
import { InlineUpload } from '~/_components/InlineUpload/InlineUpload'
import type { PendingFileItem } from '~/_components/Post/InFlightAttachments/createInFlightAttachments'
import type { InlineFile } from './inlineFiles'

const Editor = styled('div')({ position: 'relative' })
const Row = styled('div')({
  display: 'flex',
  gap: '0.5rem',
  '&& > div': { position: 'static', padding: 0, border: 0, transform: 'none' },
})
/** In the line that the editor keeps free for its buttons: there it hides no words, however many they are. */
const Running = styled(Row)(({ theme }) => ({
  position: 'absolute',
  inset: 'auto 3rem 0.5rem 0.75rem',
  zIndex: 3, // over the editor's buttons, below those that end a form
  alignItems: 'center',
  height: '1.5rem',
  overflow: 'hidden',
  borderRadius: 6,
  background: theme.color.white, // over a longer text
  pointerEvents: 'none',
  '&& > div': { flex: 1, minWidth: 0 },
  '[data-upload]': { display: 'flex', alignItems: 'center', gap: '0.5rem', whiteSpace: 'nowrap' },
  '[role=progressbar]': { flex: 1 },
  '& > :not(:only-child) [data-upload] > :not([role=progressbar])': { display: 'none' },
}))
const Failed = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.25rem', marginTop: '0.5rem' })
const Picture = styled('img')({ flex: 'none', width: '3rem', height: '3rem', borderRadius: 6, objectFit: 'cover' })

/** Those that have failed, now or before they were sent again. */
function useFailed(items: PendingFileItem[]) {
  const [ids] = useState(() => new Set<string>())
  const uploads = useMemo(
    () => ({
      get: () => items,
      subscribe(listener: () => void) {
        const ends = items.map(({ upload }) => upload.subscribe(listener))
        return () => void ends.map((end) => end())
      },
    }),
    [items],
  )
  return useStore(uploads, (all) =>
    all.filter(({ id, upload }) => {
      if (upload.get().error) ids.add(id)
      return ids.has(id)
    }),
  )
}

interface ImageUploadsProps {
  items: PendingFileItem[]
  inlineFiles: InlineFile[]
  onCancel: (id: string) => void
  /** The editor. */
  children: ReactNode
}

/** The images on their way into a text. What the member has to see to stands below it, and hides no words. */
export function ImageUploads({ items, inlineFiles, onCancel, children }: ImageUploadsProps) {
  const failed = useFailed(items)
  const editor = useRef<HTMLDivElement>(null)
  const cancel = (id: string) => {
    onCancel(id)
    editor.current!.querySelector<HTMLElement>('[role=textbox]')!.focus() // the button goes
  }
  const draw = ({ id, upload }: PendingFileItem) => (
    <InlineUpload key={id} upload={upload} onCancel={() => cancel(id)} />
  )
  const running = items.filter((item) => !failed.includes(item))
  return (
    <>
      <Editor ref={editor}>
        {children}
        {running.length > 0 && <Running>{running.map(draw)}</Running>}
      </Editor>
      {failed.length > 0 && (
        <Failed>
          {failed.map((item) => (
            <Row key={item.id}>
              <Picture src={inlineFiles.find(({ id }) => id === item.id)?.blobUrl} alt="" />
              {draw(item)}
            </Row>
          ))}
        </Failed>
      )}
    </>
  )
}
