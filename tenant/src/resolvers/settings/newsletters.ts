import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Newsletter } from '../../data/newsletters.ts'
import { logChange } from '../../logChange.ts'
import { createDesigner } from '../../mailDesigner.ts'
import { sendMail } from '../../mails.ts'
import { administratorsOnly, isAdministrator } from '../accountRights.ts'
import { currentPostsIn, postFor } from '../posts/postAccess.ts'
import { findOwnRoom } from '../rooms/roomAccess.ts'

type OfLetter = { newsletterId: number }
type Written = { input: Pick<Newsletter, 'settings' | 'htmlBodyDesignTemplate' | 'subjectText' | 'roomIds'> }
interface TestMail {
  input: { toEmail?: string; newsletterId?: number; htmlBody?: string; subjectText?: string }
}

/** So many of the newest posts go into one mail. */
const POSTS = 5

export const newsletters = (tenant: TenantContext) => {
  const { data } = tenant
  const ownRoomsOf = (userId: number) => data.rooms.filter(({ ownerIds }) => ownerIds.includes(userId))

  /** A digest of other rooms, too, isn't for the owner of one. */
  function mayManage({ roomIds }: Pick<Newsletter, 'roomIds'>, userId: number) {
    const own = ownRoomsOf(userId).map(({ id }) => id)
    return isAdministrator(data, userId) || (roomIds.length > 0 && roomIds.every((id) => own.includes(id)))
  }
  function check<Letter extends Pick<Newsletter, 'roomIds'>>(letter: Letter | undefined, userId: number) {
    if (!letter) throw new GraphQLError('There is no such newsletter')
    if (!mayManage(letter, userId))
      throw new GraphQLError('Only administrators and owners of all its rooms can do this')
    return letter
  }
  const find = (newsletterId: number, userId: number) =>
    check(
      data.newsletters.find(({ id }) => id === newsletterId),
      userId,
    )

  const letterFor = (letter: Newsletter) => ({
    ...letter,
    roomAssociated: letter.roomIds.flatMap((id) => data.rooms.find((room) => room.id === id) ?? []),
  })
  const postsOf = ({ roomIds }: Newsletter) =>
    data.rooms
      .filter(({ id }) => roomIds.includes(id))
      .flatMap((room) => currentPostsIn(data, room))
      .sort((a, b) => b.createdTimestamp - a.createdTimestamp)
      .slice(0, POSTS)

  /** The stored design, with the posts filled in. */
  function htmlOf(letter: Newsletter) {
    const posts = postsOf(letter).map(({ userId, content }) => {
      const author = data.members.find(({ id }) => id === userId)?.displayName
      return `<h2>${content.title}</h2><p>${author}</p>${content.form.body?.value ?? ''}`
    })
    return createDesigner()
      .toHtml(letter.htmlBodyDesignTemplate)
      .replace('[NEWSLETTER_POSTS]', () => posts.join(''))
  }

  function change(action: string, letter: Newsletter, userId: number) {
    logChange(tenant, {
      userId,
      action,
      object: 'settings',
      logData: { newsletterId: letter.id, subject: letter.subjectText },
    })
    return letterFor(letter)
  }
  const turn =
    (status: string, action: string) =>
    ({ newsletterId }: OfLetter, { userId }: Caller) =>
      change(action, Object.assign(find(newsletterId, userId), { status }), userId)

  return {
    getAllNewsletters: administratorsOnly(data)(() => data.newsletters.map(letterFor)),
    getRoomNewsletters({ roomId }: { roomId: number }, { userId }: Caller) {
      findOwnRoom(data, roomId, userId)
      return data.newsletters
        .filter((letter) => letter.roomIds.includes(roomId) && mayManage(letter, userId))
        .map(letterFor)
    },
    getNewsletterJobs({ newsletterId }: OfLetter, { userId }: Caller) {
      find(newsletterId, userId)
      return data.newsletterJobs.filter((job) => job.newsletterId === newsletterId).reverse()
    },
    getNewsletterPosts: ({ input: { newsletterId } }: { input: OfLetter }, { userId }: Caller) =>
      postsOf(find(newsletterId, userId)).map((post) => postFor(data, post, userId)),

    createNewsletter({ input }: Written, { userId }: Caller) {
      const id = Math.max(0, ...data.newsletters.map((letter) => letter.id)) + 1
      const letter = { ...check(input, userId), id, status: 'active' }
      data.newsletters.push(letter)
      return change('create_newsletter', letter, userId)
    },
    updateNewsletter({ input: { newsletterId, ...values } }: { input: Written['input'] & OfLetter }, caller: Caller) {
      const letter = find(newsletterId, caller.userId)
      return change(
        'update_newsletter',
        Object.assign(letter, check({ ...letter, ...values }, caller.userId)),
        caller.userId,
      )
    },
    enableNewsletter: turn('active', 'enable_newsletter'),
    disableNewsletter: turn('inactive', 'disable_newsletter'),

    sendTestEmail({ input: { toEmail = '', newsletterId, htmlBody, subjectText } }: TestMail, { userId }: Caller) {
      const letter = newsletterId ? find(newsletterId, userId) : undefined
      if (!letter && !isAdministrator(data, userId) && !ownRoomsOf(userId).length)
        throw new GraphQLError('Only administrators and owners of rooms can do this')
      if (!/^\S+@\S+$/.test(toEmail)) return false
      const html = htmlBody ?? (letter ? htmlOf(letter) : '')
      sendMail(tenant, { kind: 'newsletter', to: toEmail, subject: subjectText ?? '', html })
      return true
    },
  }
}
