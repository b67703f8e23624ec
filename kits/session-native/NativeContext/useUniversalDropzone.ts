import { useMemo } from 'react'
import { type Accept, type DropzoneInputProps, type DropzoneOptions, useDropzone } from 'react-dropzone'
import { resetStatusBarOverlay } from './statusBar'

interface UniversalDropzoneOptions extends Omit<DropzoneOptions, 'accept' | 'onDrop'> {
  /** MIME types and file endings, as in "image/*" or ".vtt, .srt". */
  accept?: string | string[]
  callback: (files: File[]) => void
}

/** The drop zone wants its file endings under a MIME type; no file has this one. */
const ANY_TYPE = 'application/x-by-ending'

const acceptMap = (accept: string | string[]): Accept => {
  const kinds = [accept].flat().flatMap((text) => text.split(/[\s,]+/).filter(Boolean))
  const endings = kinds.filter((kind) => kind.startsWith('.'))
  const types = kinds.filter((kind) => !kind.startsWith('.')).map((type) => [type, []])
  return { ...Object.fromEntries(types), ...(endings.length && { [ANY_TYPE]: endings }) }
}

/** The zone of every upload control: files are dropped on it or picked in the device's dialog. */
export function useUniversalDropzone({ accept, callback, onFileDialogCancel, ...options }: UniversalDropzoneOptions) {
  const zone = useDropzone({
    ...options,
    accept: accept?.length ? acceptMap(accept) : undefined,
    onDrop: (files) => {
      resetStatusBarOverlay()
      callback(files)
    },
    onFileDialogCancel: () => {
      resetStatusBarOverlay()
      onFileDialogCancel?.()
    },
  })
  const { getRootProps, getInputProps } = zone
  return {
    ...zone,
    rootProps: useMemo(() => getRootProps(), [getRootProps]),
    // The zone's own style makes it as small as nothing, but Safari gives what stands around it the width of a file field.
    getInputProps: (props?: DropzoneInputProps) => getInputProps({ style: { display: 'none' }, ...props }),
  }
}
