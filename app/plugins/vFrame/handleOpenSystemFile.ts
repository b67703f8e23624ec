import { saveAndOpenFile } from 'kits/session-native/NativeContext/saveAndOpenFile'
import { isNativeShell } from 'kits/session-native/nativeShell'
import type { VFrameHandler } from './VFrameAction'

/**
 * The kinds of file that a browser only shows. Any other, such as HTML or SVG, may hold a script, which would run as the
 * client's own: an object address belongs to the page that made it.
 */
const isInert = (type: string) =>
  /^((image|audio|video)\/[\w.-]+|application\/pdf|text\/plain)(; ?charset=[\w-]+)?$/.test(type)

function openInBrowser(file: File) {
  const address = URL.createObjectURL(file)
  const link = Object.assign(document.createElement('a'), { href: address, target: '_blank', rel: 'noopener' })
  if (!isInert(file.type)) link.download = file.name
  link.click()
  setTimeout(() => URL.revokeObjectURL(address), 60_000)
}

export const handelOpenSystemFile: VFrameHandler<'openSystemFile'> = ({ e }) => {
  console.warn('Handler handelOpenSystemFile not tested')
  const { arraybuffer, type, file_name } = e.data
  const file = new File([arraybuffer], file_name || `file${Date.now()}`, { type })
  if (isNativeShell()) void saveAndOpenFile({ fileData: file, fileName: file.name, fileType: type })
  else openInBrowser(file)
}
