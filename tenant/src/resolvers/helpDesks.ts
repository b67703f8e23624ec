/*
 * Works out the help desk figures of a room: tickets by status, urgency, category and assignee,
 * and the mean times to the first answer and to closing. A single list of tickets is drawn up
 * first, of current ones within the days asked for that the caller may see, and all figures come
 * from it. The counts by value or member carry a link to the room's list, filtered by what they
 * count. Rooms can have further fields counted, whose names are kept in helpDeskFields.
 */
import { countBy, meanBy, uniq } from 'es-toolkit'
import type { Caller, TenantContext } from '../context.ts'
import type { Post } from '../data/posts.ts'
import type { Room } from '../data/rooms.ts'
import { typeOf } from './forms.ts'
import { isCurrent, maySee } from './postAccess.ts'
import { findOwnRoom, findRoom } from './roomAccess.ts'
import { assigneesOf } from './taskAssignees.ts'
import { isWithinDays, valueIn } from './tickets.ts'

type Input<Fields> = { input: Fields & { roomId: number } }

/** The tickets of a room in numbers. Each leads to what it counts in the room's list. */
export const helpDesks = ({ data }: TenantContext) => {
  // Whatever isn't exactly "Closed" counts as open, a ticket without a status included.
  const isClosed = (post: Post) => valueIn(data, post, 'ticket_status') === 'Closed'
  // URLSearchParams encodes the value, so that "On hold" becomes "On+hold" and an ampersand
  // doesn't start a new parameter.
  const hrefOf = ({ id }: Room, name: string, value: unknown) =>
    `/rooms/${id}?page=helpdesk&folder=all&type=help_desk&${new URLSearchParams({ [name]: `${value}` })}`

  function countsBy(room: Room, tickets: Post[], name: string) {
    // Tickets without a value are gathered under the empty text and dropped below, so the counts
    // may add up to less than the number of tickets.
    const counts = countBy(tickets, (post) => `${valueIn(data, post, name) ?? ''}`)
    return Object.entries(counts)
      .filter(([value]) => value)
      .map(([value, count]) => ({ id: value, name: value, count, href: hrefOf(room, name, value) }))
  }
  function countsOfMembers(room: Room, tickets: Post[]) {
    // A member counts once per ticket, so repeats in this list stand for different tickets. If one
    // ticket has A and B and another has A, the list is A, B, A, which gives 2 for A and 1 for B.
    // Members are compared as objects, not by id.
    const named = tickets.flatMap((post) => uniq(assigneesOf(data, post)))
    return uniq(named).map((member) => ({
      id: member.id,
      name: member.displayName,
      count: named.filter((each) => each === member).length,
      href: hrefOf(room, 'assigned_to', member.id),
    }))
  }

  return {
    getHelpDeskDashboard({ input: { roomId, daysBack } }: Input<{ daysBack: number }>, { userId }: Caller) {
      const room = findRoom(data, roomId, userId)
      const tickets = data.posts.filter(
        (post) =>
          post.roomId === roomId &&
          typeOf(data, post) === 'help_desk' &&
          isCurrent(post) &&
          maySee(data, post, userId) &&
          isWithinDays(post, daysBack),
      )
      // A closed ticket without closedTimestamp enters the mean closing time below as 0.
      const closed = tickets.filter(isClosed)
      const open = tickets.filter((post) => !isClosed(post))
      const answered = tickets.flatMap(({ createdTimestamp, userId: authorId, comments }) => {
        // What the author adds isn't an answer, and neither are drafts or deleted comments.
        const answers = comments.filter((comment) => comment.userId !== authorId && !comment.draft && !comment.deleted)
        const first = Math.min(...answers.map((comment) => comment.createdTimestamp))
        // flatMap drops the empty array, so unanswered tickets stay out of the mean, and with them
        // the Infinity that Math.min gives for no numbers. A ticket made at 100 and answered at
        // 250 and 400 gives 150.
        return answers.length ? first - createdTimestamp : []
      })
      // Without the check on length, an empty list would be divided by zero and give NaN.
      const mean = (seconds: number[]) => (seconds.length ? Math.round(meanBy(seconds, (each) => each)) : 0)
      return {
        summary: [
          { id: 'openTickets', count: open.length },
          { id: 'closedTickets', count: closed.length },
          { id: 'averageFirstResponse', count: mean(answered) },
          {
            id: 'averageCloseTime',
            count: mean(closed.map((post) => (post.closedTimestamp ?? post.createdTimestamp) - post.createdTimestamp)),
          },
        ],
        status: countsBy(room, tickets, 'ticket_status'),
        urgency: countsBy(room, tickets, 'urgency'),
        category: countsBy(room, tickets, 'category'),
        assignees: {
          assigned: countsOfMembers(room, tickets),
          open: countsOfMembers(room, open),
          closed: countsOfMembers(room, closed),
        },
        ...(room.helpDeskFields && {
          customMaps: room.helpDeskFields.map((fieldName) => ({
            fieldName,
            fieldMap: countsBy(room, tickets, fieldName),
          })),
        }),
      }
    },
    setCustomHelpDeskDashboardFields(
      { input }: Input<{ customHelpDeskDashboardFields: string[] }>,
      { userId }: Caller,
    ) {
      // The new list replaces the former one, so fields to be kept have to be sent again.
      findOwnRoom(data, input.roomId, userId).helpDeskFields = input.customHelpDeskDashboardFields
      return true
    },
  }
}
