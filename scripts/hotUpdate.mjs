// What the phone shell's hot-update service reads beside the client's files: the release, and each file with its hash.
import { createHash } from 'node:crypto'
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join, relative, sep } from 'node:path'
import { loadEnv } from 'vite'

const folder = 'dist'
const { VITE_CONTENT_HOST = 'https://content.brevanto.example' } = loadEnv('production', process.cwd())

/**
 * Lists paths relative to the folder, with forward slashes on every platform. Top-level names
 * starting with a dot or `chcp.` are left out, so a second run doesn't list what this script wrote
 * itself.
 */
const files = readdirSync(folder, { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile())
  .map((entry) => relative(folder, join(entry.parentPath, entry.name)).replaceAll(sep, '/'))
  .filter((file) => !file.startsWith('.') && !file.startsWith('chcp.'))
  .sort()

/**
 * UTC to the second, with dots as separators: `T07:08:09` becomes `-07.08.09`. Later releases
 * therefore also sort later as text.
 */
const release = new Date().toISOString().slice(0, 19).replaceAll('-', '.').replaceAll(':', '.').replace('T', '-')
const write = (name, content) => writeFileSync(join(folder, name), JSON.stringify(content, null, 2))

write('chcp.json', {
  content_url: `${VITE_CONTENT_HOST}/client`,
  release,
  min_native_interface: 1,
  update: 'resume',
})
write(
  'chcp.manifest',
  files.map((file) => ({
    file,
    hash: createHash('md5')
      .update(readFileSync(join(folder, file)))
      .digest('hex'),
  })),
)
