import { faUpload } from '@fortawesome/free-solid-svg-icons/faUpload'
import { Icon } from 'kits/icons/iconIndex'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { type DragEvent, type ReactNode, useState } from 'react'
import { useAttachFiles } from './useAttachFiles'

const Area = styled('div')({ position: 'relative', height: '100%' })
const Zone = styled('div')(({ theme: { color } }) => ({
  position: 'absolute',
  inset: 0,
  zIndex: 20,
  background: `color-mix(in srgb, ${color.white} 50%, transparent)`,
}))
/** Lets the drag through: the zone would take it for one that leaves. */
const Words = styled(T3)(({ theme: { color } }) => ({
  position: 'absolute',
  top: '30%',
  left: '50%',
  transform: 'translateX(-50%)',
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: '1rem',
  padding: '2rem',
  border: `2px dashed ${color.neutral[300]}`,
  borderRadius: 6,
  background: color.white,
  fontWeight: 'bold',
  textAlign: 'center',
  pointerEvents: 'none',
  '& > .icon': { color: color.primary, fontSize: '2.5rem' },
}))

interface DropAreaProps {
  roomId: number
  children: ReactNode
}

/** Files that are dropped anywhere on the chat are sent to it. */
export function DropArea({ roomId, children }: DropAreaProps) {
  const [isDragging, setDragging] = useState(false)
  const attachFiles = useAttachFiles(roomId)
  const { getRootProps, getInputProps } = useUniversalDropzone({
    noClick: true,
    noKeyboard: true,
    callback(files) {
      if (files.length) attachFiles(files)
      setDragging(false)
    },
  })
  const notice = (event: DragEvent) => {
    // text is dragged into the composer; what happens in a dialog of the chat only passes through here
    if (!event.dataTransfer.types.includes('Files') || !event.currentTarget.contains(event.target as Node)) return
    event.preventDefault()
    setDragging(true)
  }
  return (
    <Area onDragEnter={notice}>
      {isDragging && (
        <Zone {...getRootProps({ onDragLeave: () => setDragging(false) })}>
          <input {...getInputProps()} aria-hidden />
          <Words as="p">
            <Icon icon={faUpload} />
            Drop files anywhere
          </Words>
        </Zone>
      )}
      {children}
    </Area>
  )
}
