import { isAndroid } from '../device'
import { nativeShell } from '../nativeShell'

const SPACE = 5 * 1024 * 1024

interface FileToOpen {
  fileData: Blob
  /** Embedded pages send it: only its last segment counts, never a folder. */
  fileName: string
  fileType: string
}

const plainName = (name: string) => {
  const last = name.split(/[\\/]/).at(-1) ?? ''
  return /^\.*$/.test(last) ? 'file' : last
}

/** Nothing of this is shown to the member: a failure is logged and yields nothing. */
async function attempt<Result>(failure: string, work?: Promise<Result>): Promise<Result | undefined> {
  try {
    return await work
  } catch (error) {
    console.error(failure, error)
    return undefined
  }
}

/** Puts the data into a file on the device and opens it with the app that the device has for its type, or yields false. */
export async function saveAndOpenFile({ fileData, fileName, fileType }: FileToOpen) {
  const { files, fileOpener } = nativeShell()
  const kind = isAndroid() ? 'persistent' : 'temporary'
  const system = await attempt('Error onErrorLoadFs', files?.openFileSystem(kind, SPACE))
  const file = await attempt('Errors when getting file', system?.getFile(plainName(fileName)))
  const isWritten = await attempt(
    'Failed file write: ',
    file?.write(fileData).then(() => true),
  )
  if (!file || !isWritten) return false
  console.log('Successful file write...')
  const address = isAndroid() ? file.localAddress : file.nativeAddress
  const isOpened = await attempt(
    'Error when opening file',
    fileOpener?.open(address, fileType).then(() => true),
  )
  return !!isOpened
}
