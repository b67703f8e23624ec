import type { Data } from '../../data/data.ts'
import type { Post } from '../../data/posts.ts'
import { statusFor } from './postAnswers.ts'

interface Prerequisite {
  prereq_id?: number
  alt_post_id: string
}

/** The identifiers that a post bears. */
export const altPostIdsOf = ({ content }: Post) => `${content.form.alt_post_id?.value ?? ''}`.split(',')

export const postsCalled = ({ posts }: Data, altPostId = '') =>
  posts.filter((post) => altPostIdsOf(post).includes(altPostId))

/** What has to be done before a post is, and whether this reader has done it. */
export const prerequisitesFor = (data: Data, { content }: Post, userId: number) =>
  ((content.form.prereq_ids?.value ?? []) as Prerequisite[]).map((each) => ({
    ...each,
    completed: postsCalled(data, each.alt_post_id).some((post) => statusFor(data, post, userId) === 'Completed'),
  }))
