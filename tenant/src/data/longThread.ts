/*
 * Builds a post with a long thread under it, at times relative to now. Suggestions come first, one
 * for each made-up name; the replies refer to them, and to each other, by ids that follow from
 * their places, so the order of both lists matters.
 */
import { now } from '../now.ts'
import { checklist, photo } from './attachments.ts'
import { createComment } from './comments.ts'
import { createPost } from './createPost.ts'
import type { Post } from './posts.ts'

const HOUR = 3600
const first =
  'Nordic Baltic Northern Amber Silver Arctic Harbour Island Polar Summer Winter Morning Evening Coral'.split(' ')
const second = ['Star', 'Wind', 'Light', 'Tern', 'Queen']
const phrases = ['I vote for NAME.', 'What about NAME?', 'NAME, of course!', 'My children say: NAME.']

/**
 * A post that everybody has something to say about: 70 comments, two of them from the same moment. One has files, one was
 * deleted after others had answered it, and below one the answers go five levels deep.
 */
export function createLongThread(origin: string): Post {
  const createdTimestamp = now() - 400 * HOUR
  // 14 first words with 5 second ones make 70 names, and so the suggestions get the ids 5101 to
  // 5170.
  const names = first.flatMap((word) => second.map((other) => `MS ${word} ${other}`))
  // The authors go round the members 3 to 42. One comment comes every three hours, the last after
  // 210 of the 400 hours, so none lies in the future.
  const suggestions = names.map((name, index) =>
    createComment(
      {
        id: 5101 + index,
        userId: 3 + (index % 40),
        // the 66th as late as the 65th
        createdTimestamp: createdTimestamp + 3 * HOUR * (index === 65 ? 65 : index + 1),
        likedBy: index % 7 ? [] : [2, 4],
      },
      `<p>${phrases[index % phrases.length]!.replace('NAME', name)}</p>`,
    ),
  )
  const end = suggestions.at(-1)!.createdTimestamp
  // Ids count from 5201, so a parent from 5201 on is itself a reply: 5204 answers 5203, then 5202,
  // 5201 and the suggestion 5169. Inserting a reply shifts these ids.
  const replies = [
    { parentId: 5169, userId: 2, text: 'There is one of that name already.' },
    { parentId: 5201, userId: 4, text: 'Where?' },
    { parentId: 5202, userId: 2, text: 'In Turku. A tug.' },
    { parentId: 5203, userId: 4, text: 'A tug does not count.' },
    { parentId: 5167, userId: 5, text: 'Please not that one.' },
    { parentId: 5167, userId: 4, text: 'I liked it.' },
    { parentId: 5103, userId: 4, text: 'My favourite so far.' },
    { parentId: 5164, userId: 2, text: 'Sounds like a biscuit.' },
  ].map(({ text, ...reply }, index) =>
    createComment({ ...reply, id: 5201 + index, createdTimestamp: end + 60 * (index + 1) }, `<p>${text}</p>`),
  )
  // Changed in place, as the list already holds it; spreading the old content keeps its text.
  const withFiles = suggestions[67]!
  Object.assign(withFiles, {
    userId: 1,
    content: {
      ...withFiles.content,
      attachments: [photo(origin, 'summer', 8), { ...checklist(origin), id: 9 }],
    },
  })
  // Place 66 is id 5167, which two replies name as their parent. It stays in the list with an
  // empty body, so they still have one.
  const deleted = suggestions[66]!
  Object.assign(deleted, { deleted: true, content: { ...deleted.content, body: '' } })
  return createPost(
    {
      id: 51,
      roomId: 4,
      folderId: 14,
      userId: 2,
      createdTimestamp,
      lastCommentTimestamp: replies.at(-1)!.createdTimestamp,
      likedBy: [1, 3],
      views: [1, 3, 4, 5].map((userId) => ({ userId, timestamp: createdTimestamp + HOUR, sinceEdit: true })),
      comments: [...suggestions, ...replies],
    },
    'What shall we call the new ferry?',
    '<p>She leaves the yard in spring, and still has no name.</p>',
  )
}
