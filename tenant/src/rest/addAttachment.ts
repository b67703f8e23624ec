import type { TenantContext } from '../context.ts'
import { courseIn } from '../courseIn.ts'
import { createFilm, type Film } from '../data/films.ts'
import { dimensionsOf } from '../dimensionsOf.ts'
import { fileNow } from '../resolvers/fileNow.ts'

/** How long films are in the making, in milliseconds. */
const PROCESSING_TIME = 500

/** Tests hold the end of it, or have its notice get lost, by this name. */
async function process({ data, events, ordered }: TenantContext, id: number, film: Film) {
  film.processing = true
  await new Promise((done) => setTimeout(done, PROCESSING_TIME))
  const { drop } = await ordered('attachmentDoneProcessing')
  film.processing = false
  const file = data.attachments.find((each) => each.id === id)!
  if (!drop) events.publish('attachmentDoneProcessing', { appId: data.appSettings.vapp_id, id }, fileNow(data, file))
}

/** A new attachment is a draft until a post that holds it is published. */
export function addAttachment(tenant: TenantContext, url: string, { name, size, type }: File, userId: number) {
  const { attachments, films, files, origin, appSettings } = tenant.data
  const content = Buffer.from(files.get(url.replace(origin, ''))!.content)
  const kind = type.split('/')[0]!
  const id = Math.max(...attachments.map((each) => each.id), 1000) + 1
  const attachment = {
    id,
    appId: appSettings.vapp_id,
    name,
    url,
    size,
    extension: /\.([a-z\d]+)$/i.exec(name)?.[1]?.toLowerCase() ?? '',
    type: ['image', 'video'].includes(kind) ? kind : 'file',
    thumbnailUrl: kind === 'image' ? url : null,
    note: null,
    typeSpecificProps: { ...(kind === 'image' ? dimensionsOf(content) : courseIn(content, url)) },
    visible: true,
    required: false,
    draft: true,
    uploaderId: userId,
    inline: false,
  }
  attachments.push(attachment)
  if (kind === 'video') {
    const film = createFilm(userId, name, content)
    films.set(id, film)
    void process(tenant, id, film)
  }
  return fileNow(tenant.data, attachment)
}
