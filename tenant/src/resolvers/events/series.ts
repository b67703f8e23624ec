import { isEqual } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { TenantContext } from '../../context.ts'
import { createPost } from '../../data/createPost.ts'
import type { Data } from '../../data/data.ts'
import { type EventTimes, timesOf } from '../../data/eventTimes.ts'
import { occurrencesOf } from '../../data/occurrences.ts'
import type { Post } from '../../data/posts.ts'
import { isPublished } from '../posts/postAccess.ts'
import { announce, tellReaders } from '../postWriting/publication.ts'

/** How long the single events are in the making, in milliseconds. */
const PROCESSING_TIME = 500

/** What is changed meanwhile would come back with the new events. */
export function checkIdle({ isProcessing }: Post) {
  if (isProcessing) throw new GraphQLError('The events of this series are still being made')
}

/** The events of a series that follow one of them. */
export function laterOf({ posts }: Data, { id, series, ...post }: Post) {
  const start = timesOf(post)?.start_datetime ?? 0
  return posts.filter(
    (other) =>
      series && other.series === series && other.id !== id && !other.deleted && timesOf(other)!.start_datetime >= start,
  )
}

/** When the events take place that an edited post stands for: itself, or all from there on. */
export function datesOf(data: Data, post: Post, edited: Post, isForSeries: boolean): EventTimes[] {
  const times = timesOf(edited)
  if (!times) return []
  const rule = (isPublished(post) && timesOf(post)?.recurring) || 'none'
  if (!isForSeries) return ['recurring' in times ? { ...times, recurring: rule } : times]
  // The rule counts from the first event of the series, which this one may not be.
  const isCounted = rule !== 'none' && rule.count && isEqual(rule, times.recurring)
  return occurrencesOf(times, isCounted ? laterOf(data, post).length + 1 : undefined)
}

export const setTimes = (content: Post['content'], value: EventTimes): Post['content'] => ({
  ...content,
  form: { ...content.form, event_datetime: { name: 'event_datetime', value } },
})

/** Puts new events behind a published one, in place of those `replaced`. What was answered to them is lost. */
export function makeSeries(tenant: TenantContext, post: Post, dates: EventTimes[], replaced: Post[] = []) {
  const { data, events } = tenant
  const { recurring = 'none' } = timesOf(post) ?? {}
  const series = recurring === 'none' ? undefined : (post.series ?? post.id)
  if (!series && !replaced.length) return
  const notice = { appId: data.appSettings.vapp_id, folderId: post.folderId }
  const concerned = [post, ...replaced]
  for (const each of concerned) each.isProcessing = true
  Object.assign(post, { series, answers: undefined })
  events.publish('recurringEventsDoneProcessing', notice, false)

  setTimeout(() => {
    const lastId = Math.max(...data.posts.map(({ id }) => id))
    const { roomId, folderId, userId, formId, typeSpecificProps, content } = post
    for (const [place, times] of dates.slice(1).entries()) {
      const id = lastId + 1 + place
      const createdTimestamp = post.createdTimestamp - 1 - place // lists begin with the first event
      const facts = { id, roomId, folderId, userId, formId, typeSpecificProps, createdTimestamp, series }
      data.posts.push(createPost({ ...facts, content: { ...structuredClone(setTimes(content, times)), id } }))
    }
    for (const each of replaced) each.deleted = true
    for (const each of concerned) {
      each.isProcessing = false
      tellReaders(tenant, each, post.userId)
    }
    announce(tenant, post)
    events.publish('recurringEventsDoneProcessing', notice, true)
  }, PROCESSING_TIME)
}
