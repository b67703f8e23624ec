import { randomUUID } from 'node:crypto'
import { GraphQLError } from 'graphql'
import type { TenantContext } from '../context.ts'
import type { Data } from '../data/data.ts'
import type { StoredFile } from '../data/files.ts'
import { json } from '../http.ts'
import { checkAccount } from '../resolvers/accountRights.ts'
import { addChatMessage } from '../resolvers/chat/chats.ts'
import { sendFile } from '../sendFile.ts'
import { addAttachment } from './addAttachment.ts'
import type { Route } from './routes.ts'

const endingOf = (name: string) => /\.[a-z\d]+$/i.exec(name)?.[0] ?? ''

/** Keeps a file and returns its address. */
export function store({ files, origin }: Data, file: StoredFile, ending: string) {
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

/** Takes a form's file from signed-in members. */
const upload = (
  data: Data,
  path: RegExp,
  part: string,
  toAnswer: (address: string, file: File, userId: number, url: URL) => unknown,
): Route => ({
  method: 'POST',
  path,
  async answer({ res, url, body, userId }) {
    const file = body[part]
    if (!userId) json(res, { error: 'Not signed in' }, 401)
    else if (!file?.name) json(res, { error: `The form lacks its part "${part}"` }, 400)
    else
      try {
        json(res, toAnswer(await storeUpload(data, file), file, userId, url))
      } catch (error) {
        if (!(error instanceof GraphQLError)) throw error
        json(res, { error: error.message }, 403)
      }
  },
})

export const files = (tenant: TenantContext): Route[] => {
  const { data } = tenant
  return [
    {
      method: 'GET',
      path: /^\/(cdn\/|utils\/images\/|favicon\.ico$)/,
      answer({ req, res, url }) {
        // Every size of an image (`name_76c76.png`, `name_80x80.png`) is served from the original.
        const original = url.pathname.replace(/_\d+[cx]\d+(?=\.[a-z]+$)/i, '')
        const file = data.files.get(url.pathname) ?? data.files.get(original)
        if (!file) return json(res, { error: 'No such file' }, 404)
        sendFile(req, res, file, {
          'cache-control': 'max-age=3600',
          'x-content-type-options': 'nosniff',
          ...(file.savedAs && { 'content-disposition': `attachment; filename="${file.savedAs}"` }),
          // A page that a member has uploaded doesn't act in the name of those who open it.
          ...(/html|xml/.test(file.type) && { 'content-security-policy': 'sandbox' }),
        })
      },
    },
    // Drafts of posts and chats.
    upload(data, /^\/v2\/attachments\.json$/, 'attachment', (url, file, userId) => ({
      attachment: addAttachment(tenant, url, file, userId),
    })),
    // Images that belong to no post, such as the banner of a profile.
    upload(data, /^\/atoms\.json$/, 'atom', (url) => ({ thumbnail_url: url })),
    // Of chats; the answer says nothing of the message that carries the file.
    upload(data, /^\/atoms\/\d+\/chat\.json$/, 'atom', (address, file, userId, { pathname, searchParams }) => {
      const chat = data.chats.find(({ id }) => pathname === `/atoms/${id}/chat.json`)
      if (!chat?.memberIds.includes(userId)) return { error: 'Room Not found or unauthorized' }
      const attachment = { ...addAttachment(tenant, address, file, userId), draft: false }
      addChatMessage(tenant, chat, { userId, uuid: searchParams.get('uuid') ?? '', attachments: [attachment] })
      return {}
    }),
    upload(data, /^\/members\/\d+\.json$/, 'user_avatar_src', (avatarSrc, _file, userId, { pathname }) => {
      checkAccount(data, userId, Number(/\d+/.exec(pathname))).avatarSrc = avatarSrc
      return {}
    }),
  ]
}
