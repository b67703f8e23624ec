/*
 * Listens for paste and drop on the editor's box and opens the `attachFile` modal with the files
 * found, along with the upload hook from the editor's services.
 */
import { useModalContext } from 'kits/editor/modals/modalIndex'
import { useText } from 'kits/settings-theme/failureText'
import { useEditorServices } from '../EditorServices'
import type { EditorEngine } from '../engine/EditorEngine'
import { useCapturedEvent } from '../useCapturedEvent'
import { pastedFiles } from './pastedFiles'

/** Hands pasted and dropped files to the dialog that uploads them. */
export function PasteToAttachHandler({ editor }: { editor: EditorEngine }) {
  const { openModal } = useModalContext()
  const title = useText('add_attachment', 'Add attachment')
  // Without services the hook is undefined, and the dialog still opens.
  const { useUploadAttachmentHook } = useEditorServices() ?? {}
  const attach = (data: DataTransfer | null) => {
    const files = pastedFiles(data)
    // Text without files is not claimed, so other handlers can deal with it.
    if (!files.length) return false
    openModal('attachFile', { title }, { useUploadAttachmentHook, files })
    return true
  }
  useCapturedEvent(editor.box, 'paste', (event) => attach(event.clipboardData))
  useCapturedEvent(editor.box, 'drop', (event) => attach(event.dataTransfer))
  return null
}
