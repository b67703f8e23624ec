const files = new Map<string, Blob>()

/** An address under which texts can show a file of this device, until it is released. */
export function showLocalFile(file: Blob) {
  const address = URL.createObjectURL(file)
  files.set(address, file)
  return address
}

/** What `showLocalFile` shows under the address. */
export const findLocalFile = (address: string) => files.get(address)

export function releaseLocalFile(address: string) {
  files.delete(address)
  URL.revokeObjectURL(address)
}
