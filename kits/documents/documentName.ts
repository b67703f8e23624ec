/** What a document is called where nobody has given it a name: as its file. */
export function documentName(address: string) {
  const file = new URL(address, location.href).pathname.split('/').at(-1)!
  try {
    return decodeURIComponent(file)
  } catch {
    return file // odd names stay as they are
  }
}
