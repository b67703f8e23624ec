import { randomUUID } from 'node:crypto'
import type { TenantContext } from '../context.ts'
import type { Data } from '../data/data.ts'
import type { StoredFile } from '../data/files.ts'
import { dimensionsOf } from '../dimensionsOf.ts'
import { json } from '../http.ts'
import type { Route } from './routes.ts'

const endingOf = (name: string) => /\.[a-z\d]+$/i.exec(name)?.[0] ?? ''

/** Keeps a file and returns its address. */
function store({ files, origin }: Data, file: StoredFile, ending: string) {
  const path = `/cdn/uploads/${randomUUID()}${ending}`
  files.set(path, file)
  return origin + path
}

export async function storeUpload(data: Data, file: File) {
  const content = new Uint8Array(await file.arrayBuffer())
  return store(data, { type: file.type || 'application/octet-stream', content }, endingOf(file.name))
}

/** The address of a picture that came as a data URL; other addresses stay as they are. */
export function storePicture(data: Data, address: string) {
  const [, type, subtype, content] = /^data:(image\/([a-z]+)[^,]*);base64,(.*)$/s.exec(address) ?? []
  return content ? store(data, { type: type!, content: Buffer.from(content, 'base64') }, `.${subtype}`) : address
}

/** A new attachment is a draft until a post that holds it is published. */
function addAttachment({ attachments, files, origin, appSettings }: Data, url: string, { name, size, type }: File) {
  const kind = type.split('/')[0]!
  const attachment = {
    id: Math.max(...attachments.map(({ id }) => id), 1000) + 1,
    appId: appSettings.vapp_id,
    name,
    url,
    size,
    extension: endingOf(name).slice(1).toLowerCase(),
    type: ['image', 'video'].includes(kind) ? kind : 'file',
    thumbnailUrl: kind === 'image' ? url : null,
    note: null,
    typeSpecificProps: { ...(kind === 'image' && dimensionsOf(files.get(url.replace(origin, ''))!.content)) },
    visible: true,
    required: false,
    draft: true,
    inline: false,
  }
  attachments.push(attachment)
  return attachment
}

/** Takes a form's file from signed-in members. */
const upload = (
  data: Data,
  path: RegExp,
  part: string,
  toAnswer: (address: string, file: File, url: URL) => unknown,
): Route => ({
  method: 'POST',
  path,
  async answer({ res, url, body, userId }) {
    const file = body[part]
    if (!userId) json(res, { error: 'Not signed in' }, 401)
    else if (!file?.name) json(res, { error: `The form lacks its part "${part}"` }, 400)
    else json(res, toAnswer(await storeUpload(data, file), file, url))
  },
})

export const files = ({ data }: TenantContext): Route[] => [
  {
    method: 'GET',
    path: /^\/(cdn\/|utils\/images\/|favicon\.ico$)/,
    answer({ res, url }) {
      // Every size of an image (`name_76c76.png`, `name_80x80.png`) is served from the original.
      const original = url.pathname.replace(/_\d+[cx]\d+(?=\.[a-z]+$)/i, '')
      const file = data.files.get(url.pathname) ?? data.files.get(original)
      if (!file) return json(res, { error: 'No such file' }, 404)
      res.writeHead(200, {
        'content-type': file.type,
        'cache-control': 'max-age=3600',
        'x-content-type-options': 'nosniff',
        // A page that a member has uploaded doesn't act in the name of those who open it.
        ...(/html|xml/.test(file.type) && { 'content-security-policy': 'sandbox' }),
      })
      res.end(file.content)
    },
  },
  // Drafts of posts and chats.
  upload(data, /^\/v2\/attachments\.json$/, 'attachment', (url, file) => ({
    attachment: addAttachment(data, url, file),
  })),
  // Images that belong to no post, such as the banner of a profile.
  upload(data, /^\/atoms\.json$/, 'atom', (url) => ({ thumbnail_url: url })),
  // Of chats; the answer says nothing of the message that carries the file.
  upload(data, /^\/atoms\/\d+\/chat\.json$/, 'atom', () => ({})),
  upload(data, /^\/members\/\d+\.json$/, 'user_avatar_src', (avatarSrc, _, { pathname }) => {
    const member = data.members.find(({ id }) => pathname === `/members/${id}.json`)
    if (member) member.avatarSrc = avatarSrc
    return {}
  }),
]
