/** Archives with such a list of their content are courses. */
const MANIFEST = 'imsmanifest.xml'

/** Where clients find the course in an uploaded archive; nothing when there is none. */
export function courseIn(archive: Buffer, url: string) {
  const folder = url.replace(/\.zip$/i, '')
  const isCourse = folder !== url && archive.includes(MANIFEST)
  return isCourse ? { scormManifestLocation: `${folder}/${MANIFEST}`, scormFolderUrl: folder } : {}
}
