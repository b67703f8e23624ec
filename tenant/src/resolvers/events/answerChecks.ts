import type { Data } from '../../data/data.ts'
import { isOver, timesOf } from '../../data/eventTimes.ts'
import { isNamedIn } from '../../data/members.ts'
import type { Post } from '../../data/posts.ts'
import { now } from '../../now.ts'
import { typeOf } from '../forms/forms.ts'
import { ATTENDING, answerOptionsOf, countAttending } from '../posts/postAnswers.ts'

/** Some posts are answered by those alone whom one of their fields names. */
function isNamed(data: Data, post: Post, userId: number) {
  const { onlyEditable } = answerOptionsOf(data, post) ?? {}
  if (!onlyEditable) return true
  return isNamedIn(post.content.form[onlyEditable]?.value, data.members.find(({ id }) => id === userId)!)
}

/** A lockout of up to nine letters is a time before the start, a longer one an instant. */
function hasPassed(lockout: number | string, start: number) {
  const isInstant = `${lockout}`.length > 9
  return (isInstant ? Number(lockout) : start - Number(lockout)) <= now()
}

/** Why a reader can't answer so, or not any more. Who follows the answers may still set them. */
export function refusalOf(data: Data, post: Post, userId: number, response: unknown) {
  if (post.deleted) return 'No such post'
  if (!isNamed(data, post, userId)) return 'The post does not ask this member'
  const times = timesOf(post)
  if (typeOf(data, post) !== 'event' || !times) return
  if (isOver(times)) return 'The event is over'
  const isAttending = post.answers?.[userId]?.response === ATTENDING
  if (isAttending === (response === ATTENDING)) return

  const { start_datetime: start, lockout, lockout_datetime, attendanceLockout, attendanceLockout_datetime } = times
  if (isAttending)
    return lockout && lockout_datetime != null && hasPassed(lockout_datetime, start) && 'It is too late to cancel'
  if (attendanceLockout && hasPassed(attendanceLockout_datetime ?? 0, start)) return 'It is too late to sign up'
  const { max_responses: seats } = Object(post.content.form.viewer_input?.value)
  const isLimited = seats !== '' && seats != null
  return isLimited && countAttending(post.answers) >= Number(seats) && 'No seat is left'
}
