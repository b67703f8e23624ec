import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { type SnackbarKey, ToastFrame, useSnackbar } from 'kits/toasts/toastIndex'
import { type FocusEvent, useEffect, useRef, useState } from 'react'
import type { FileItem, UseUploadAttachment } from './FileItem'
import { UploadSnackbarItem } from './UploadSnackbarItem'

const Frame = styled(ToastFrame)({ display: 'flex', padding: 0 })
const List = styled('ul')({
  display: 'flex',
  flex: 1,
  flexDirection: 'column',
  minWidth: 0,
  maxHeight: '12.5rem', // two rows with their buttons, and the beginning of a third
  boxSizing: 'border-box',
  margin: 0,
  padding: '0.25rem 0',
  overflowY: 'auto',
  listStyle: 'none',
})

export interface UploadsNoticeProps {
  /** The notice's key in the queue. */
  id: SnackbarKey
  files: FileItem[]
  useUploadAttachmentHook: UseUploadAttachment
}

/** Of all files that were sent together: the dialog that asked for them has gone. */
export function UploadsNotice({ id, files, useUploadAttachmentHook }: UploadsNoticeProps) {
  const [left, setLeft] = useState(files)
  const { closeSnackbar } = useSnackbar()
  const cameFrom = useRef<HTMLElement>(null)
  const noteOrigin = ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!currentTarget.contains(relatedTarget)) cameFrom.current = relatedTarget as HTMLElement | null
  }
  const list = useRef<HTMLUListElement>(null)
  useEffect(() => {
    if (left.length) return
    if (list.current!.contains(document.activeElement)) cameFrom.current?.focus({ preventScroll: true })
    closeSnackbar(id)
  }, [left, closeSnackbar, id])
  return (
    <Frame width="22rem">
      {/* the keyboard scrolls what has the focus */}
      <List
        ref={list}
        tabIndex={0}
        aria-label={useText('attachments', 'Attachments')}
        onFocus={noteOrigin}
        onClickCapture={ignoreRepeatedClick} // the next row comes to where one was closed
      >
        {files.map((item) => (
          <UploadSnackbarItem
            key={item.uuid}
            uniqueFile={item}
            useUploadAttachmentHook={useUploadAttachmentHook}
            isOver={!left.includes(item)}
            onOver={() => setLeft((before) => before.filter((each) => each !== item))}
          />
        ))}
      </List>
    </Frame>
  )
}
