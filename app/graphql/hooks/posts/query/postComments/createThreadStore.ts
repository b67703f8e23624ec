import { createStore, type Store } from 'kits/react-tools/createStore'
import {
  type CommentChange,
  type CommentNode,
  createTreeBuilder,
  emptyThread,
  getLastId,
  organizeComments,
  type PostComment,
  type Thread,
  takeNews,
  takePage,
} from './thread'

interface PageRequest {
  /** 0: the top level. */
  parentCommentId: number
  /** 0: the newest page. */
  lastId: number
  /** Whoever asks does so until there is an answer. */
  isRepeated?: boolean
}
interface Page {
  comments: readonly PostComment[]
  hasMore: boolean
}

export interface ThreadServices {
  readPage: (request: PageRequest) => Promise<Page>
  /** The first page as it was when the post was last read. */
  readHeldPage: () => Page | undefined
  /** A comment has been published: its post counts it. */
  onPublished: (comment: PostComment) => void
}

export interface PostComments {
  /** The first page is on its way, and nothing was known before. */
  loading: boolean
  /** The server has answered with the first page: its drafts are known. */
  isRead: boolean
  /** Why the first page hasn't come. */
  error?: unknown
  data: { comments: CommentNode[]; hasMore: boolean }
  /** The member's draft that stands in the thread; that of the composer doesn't. */
  commentDrafts?: PostComment
  /** The member's draft, shown or not. */
  ownDraft?: PostComment
  hasDraft: boolean
  /** Asks the server for the member's drafts. Some tell of the newest alone. Those in the thread have their text from then on. */
  readDrafts: () => Promise<PostComment[]>
  /** Asks the server for a comment, which the thread then shows as it is by now. */
  readComment: (comment: { id: number; parentId: number | null }) => Promise<PostComment | undefined>
  /** The newest comments, and the newest replies wherever some have been read. */
  refetch: () => Promise<void>
  /** The next older page of a level. */
  fetchMore: (level: { parentCommentId: number }) => Promise<void>
  /** Takes over what the server has told of a comment. */
  addUpdateComment: (news: { comment: CommentChange }) => void
  /** Shows comments that were there before the page was loaded anew, until the server tells more of them. */
  bringBack: (comments: PostComment[]) => void
  findComment: (id: number) => PostComment | undefined
  setWriting: (writing: Writing) => void
}

/** What the thread has to know of whoever writes in it. */
interface Writing {
  /** The one that is edited, or answered: it stays in the thread in any case, and no other draft is shown. */
  activeCommentId: number | null
  /** Saves what is written, as far as that is possible. */
  flush: () => Promise<unknown>
  /** The comment that is answered, or 0, as long as nobody knows whether the answer is out. */
  getLevelInDoubt: () => number | undefined
  /** Looks for what is still in doubt once the thread has been read. */
  settle: () => void
}

/** The comments of one post. It tells its readers apart by what they take from it. */
export function createThreadStore(services: () => ThreadServices) {
  let thread: Thread = emptyThread
  let writing: Writing | undefined
  const buildTree = createTreeBuilder()
  /** One set for each page under way: what is known of these comments is newer than what it says. */
  const changed = new Set<Set<number>>()
  let reload: Promise<void> | undefined
  let nextReload: Promise<void> | undefined

  const show = (next: Thread, change?: Partial<PostComments>) => {
    thread = next
    const isShown = ({ draft, id }: PostComment) => !draft || !writing || writing.activeCommentId === id
    const comments = buildTree(thread, isShown)
    const hasMore = !!thread.levels.get(0)?.hasMore
    const drafts = [...thread.comments.values()].filter(({ draft }) => draft)
    const commentDrafts = drafts.find(isShown)
    const { data } = store.get()
    const isSame = data.comments === comments && data.hasMore === hasMore
    store.set({
      data: isSame ? data : { comments, hasMore },
      commentDrafts,
      ownDraft: drafts[0],
      hasDraft: !!commentDrafts,
      ...change,
    })
  }

  async function readPage(parentCommentId: number, lastId: number, change?: Partial<PostComments>) {
    const since = new Set<number>()
    const { comments: known } = thread
    changed.add(since)
    try {
      const { comments, hasMore } = await services().readPage({ parentCommentId, lastId })
      const hasParentGone = known.has(parentCommentId) && !thread.comments.has(parentCommentId)
      // the thread has started afresh meanwhile, and there would be a gap behind this page
      if (hasParentGone || (lastId && lastId !== getLastId(thread, parentCommentId))) return
      const current = comments.map((comment) => {
        if (!since.has(comment.id)) return comment
        const held = thread.comments.get(comment.id)
        return held && { ...comment, ...held } // news don't tell whether the member likes it
      })
      const page = { parentCommentId, hasMore, known, comments: current.filter((comment) => !!comment) }
      show(takePage(thread, { ...page, isFirst: !lastId, kept: writing?.activeCommentId ?? undefined }), change)
    } finally {
      changed.delete(since)
    }
  }

  async function readAgain() {
    try {
      await writing?.flush() // the server's drafts are to be those that the member sees
      await readPage(0, 0, { loading: false, isRead: true, error: undefined })
      const opened = new Set(thread.levels.keys()).add(writing?.getLevelInDoubt() ?? 0)
      opened.delete(0)
      await Promise.all([...opened].map((id) => readPage(id, 0)))
      writing?.settle()
    } catch (error) {
      store.set({ loading: false, error })
    }
  }

  /** Side by side, the older answer might come last. */
  function refetch(): Promise<void> {
    if (reload) {
      nextReload ??= reload.then(refetch)
      return nextReload
    }
    nextReload = undefined
    reload = readAgain().finally(() => {
      reload = undefined
    })
    return reload
  }

  const store: Store<PostComments> = createStore<PostComments>({
    loading: true,
    isRead: false,
    data: { comments: [], hasMore: false },
    hasDraft: false,
    refetch,
    async fetchMore({ parentCommentId }) {
      await reload // a thread that starts afresh goes on from elsewhere
      await readPage(parentCommentId, getLastId(thread, parentCommentId))
    },
    addUpdateComment({ comment }) {
      for (const since of changed) since.add(comment.id)
      const { thread: next, isNew } = takeNews(thread, comment)
      show(next)
      if (isNew) services().onPublished(next.comments.get(comment.id)!)
    },
    bringBack: (comments) => show(organizeComments(thread, comments)),
    findComment: (id) => thread.comments.get(id),
    async readDrafts() {
      const { comments } = await services().readPage({ parentCommentId: 0, lastId: 0, isRepeated: true })
      const drafts = comments.filter(({ draft }) => draft)
      // Their place stays: the member may be moving one.
      for (const { id, content } of drafts) store.get().addUpdateComment({ comment: { id, content } })
      return drafts
    },
    async readComment({ id, parentId }) {
      const parentCommentId = parentId ?? 0
      let seen = emptyThread
      for (;;) {
        const lastId = getLastId(seen, parentCommentId)
        const page = await services().readPage({ parentCommentId, lastId, isRepeated: true })
        seen = takePage(seen, { ...page, parentCommentId, isFirst: !lastId, known: new Map() })
        const comment = seen.comments.get(id)
        if (comment && !comment.draft) store.get().addUpdateComment({ comment })
        const isEarlier = page.hasMore && page.comments.some((each) => each.id > id)
        if (comment || !isEarlier) return comment
      }
    },
    setWriting(next) {
      writing = next
      show(thread)
    },
  })

  const held = services().readHeldPage()
  if (held) {
    const comments = held.comments.filter(({ draft }) => !draft) // the server may have another text by now
    const page = { parentCommentId: 0, isFirst: true, comments, hasMore: held.hasMore, known: new Map() }
    show(takePage(thread, page), { loading: false })
  }
  return store
}
