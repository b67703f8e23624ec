import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { isMobile } from 'kits/session-native/device'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'

/** Phones tell of few files that they are tables. */
const csv = () => (isMobile() ? undefined : 'text/csv,.csv')

interface FileButtonProps extends Omit<ButtonProps, 'type' | 'active' | 'onClick'> {
  /** MIME types and file endings, or an empty text for any file; without it, tables are asked for. */
  accept?: string
  /** Several can be dropped at once. */
  onFiles: (files: File[]) => void
}

/** Takes a file, picked or dropped. */
export function FileButton({ accept, onFiles, ...look }: FileButtonProps) {
  const { getInputProps, rootProps, isDragActive, open } = useUniversalDropzone({
    accept,
    callback: onFiles,
    noClick: true, // the button does that, for the keyboard too
    noKeyboard: true,
  })
  return (
    <div {...rootProps}>
      <input {...getInputProps({ multiple: false, accept: accept ?? csv() })} aria-hidden />
      <Button {...look} active={isDragActive} onClick={open} />
    </div>
  )
}
