/*
 * Turns the tickets of a room into the counts, averages and links of its dashboard.
 * `getHelpDeskDashboard` narrows the room's posts once, to recent tickets that the caller may see,
 * and derives each figure from that list or from its open and closed parts. Which further fields
 * it breaks down is stored on the room by `setCustomHelpDeskDashboardFields` and read from there
 * at the next request.
 */
import { meanBy, orderBy, uniq } from 'es-toolkit'
import type { Caller, TenantContext } from '../../context.ts'
import type { Post } from '../../data/posts.ts'
import type { Room } from '../../data/rooms.ts'
import { typeOf, usedForm } from '../forms/forms.ts'
import { currentPostsIn, maySee } from '../posts/postAccess.ts'
import { findOwnRoom, findRoom } from '../rooms/roomAccess.ts'
import { assigneesOf } from './taskAssignees.ts'
import { isClosed, isWithinDays, openTicketsOf, ticketsWith, valueIn } from './tickets.ts'

type Input<Fields> = { input: Fields & { roomId: number } }

/** The tickets of a room in numbers. Each leads to what it counts in the room's list. */
export const helpDesks = ({ data }: TenantContext) => {
  /** In the order of the field's choices; what it no longer offers comes last. */
  function countsBy({ id: roomId, folders }: Room, tickets: Post[], userId: number, field: string) {
    // Several folders may offer the field, so the choices of all their forms are joined. Values
    // are split at commas and not trimmed, since they are compared with those of the tickets as
    // they stand.
    const choices = folders
      .flatMap((folder) => usedForm(data, folder).fields)
      .filter(({ name }) => name === field)
      .flatMap(({ values }) => `${values}`.split(','))
    // Tickets without a value drop out, so the counts can add up to less than the number of
    // tickets.
    const held = tickets.map((post) => valueIn(data, post, userId, field)).filter(Boolean)
    // The first occurrence wins, which keeps the order of the choices. With choices Low and High
    // and tickets holding High, Old and High, the result is High 2, then Old 1; Low is left out
    // because no ticket has it.
    return uniq([...choices, ...held])
      .filter((value) => held.includes(value))
      .map((value) => ({
        id: value,
        name: value.trim(),
        count: held.filter((each) => each === value).length,
        href: ticketsWith(roomId, field, value),
      }))
  }
  function countsOfMembers(tickets: Post[]) {
    // A ticket with two assignees is counted for both, so these counts can add up to more than the
    // tickets.
    const named = tickets.flatMap((post) => assigneesOf(data, post))
    const counts = uniq(named).map(({ id, displayName }) => ({
      id,
      name: displayName,
      count: named.filter((each) => each.id === id).length,
    }))
    return orderBy(counts, ['count', 'name'], ['desc', 'asc'])
  }

  /** How long it took until a reader answered. */
  function firstResponse({ createdTimestamp, userId, comments }: Post) {
    // What the ticket's author adds is no answer, nor are drafts and deleted comments.
    const answers = comments.filter((comment) => comment.userId !== userId && !comment.draft && !comment.deleted)
    // The empty list vanishes in `flatMap`, so an unanswered ticket is left out of the average
    // instead of pulling it down: answers after 60 and 120 seconds and one ticket without any give
    // 90.
    return answers.length ? Math.min(...answers.map((comment) => comment.createdTimestamp)) - createdTimestamp : []
  }
  // A closed ticket without a closing time is left out in the same way.
  const closeTime = ({ createdTimestamp, closedTimestamp }: Post) =>
    closedTimestamp ? closedTimestamp - createdTimestamp : []
  // Without any values the mean would be NaN, so 0 is given instead.
  const mean = (seconds: number[]) => (seconds.length ? Math.round(meanBy(seconds, (each) => each)) : 0)

  return {
    getHelpDeskDashboard({ input: { roomId, daysBack } }: Input<{ daysBack: number }>, { userId }: Caller) {
      const room = findRoom(data, roomId, userId)
      const tickets = currentPostsIn(data, room).filter(
        (post) => typeOf(data, post) === 'help_desk' && maySee(data, post, userId) && isWithinDays(post, daysBack),
      )
      const closed = tickets.filter((post) => isClosed(data, post))
      const open = tickets.filter((post) => !isClosed(data, post))
      const by = (field: string) => countsBy(room, tickets, userId, field)
      return {
        summary: [
          { id: 'openTickets', count: open.length },
          { id: 'closedTickets', count: closed.length },
          { id: 'averageFirstResponse', count: mean(tickets.flatMap(firstResponse)) },
          { id: 'averageCloseTime', count: mean(closed.flatMap(closeTime)) },
        ],
        status: by('ticket_status'),
        urgency: by('urgency'),
        category: by('category'),
        assignees: {
          assigned: countsOfMembers(tickets),
          open: countsOfMembers(open).map((member) => ({ ...member, href: openTicketsOf(roomId, member.id) })),
          closed: countsOfMembers(closed),
        },
        ...(room.helpDeskFields && {
          customMaps: room.helpDeskFields.map((fieldName) => ({ fieldName, fieldMap: by(fieldName) })),
        }),
      }
    },
    setCustomHelpDeskDashboardFields(
      { input }: Input<{ customHelpDeskDashboardFields: string[] }>,
      { userId }: Caller,
    ) {
      // Replaces the whole list. An empty one still yields `customMaps`, though with no entries;
      // they are absent only while no list is set.
      findOwnRoom(data, input.roomId, userId).helpDeskFields = input.customHelpDeskDashboardFields
      return true
    },
  }
}
