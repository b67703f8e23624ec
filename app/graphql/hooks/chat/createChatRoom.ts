import { createStore } from 'kits/react-tools/createStore'
import { growingPauses } from '~/graphql/client/growingPauses'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import {
  addMessage,
  type ChatMessage,
  changeMessage,
  holdsOlder,
  type MessageChange,
  type MessageList,
  readBackTo,
  takeNewestPage,
  takeOlderPage,
  takePageAgain,
} from './messages'
import { isSameMessage } from './messageText'

type Change = (messages: readonly ChatMessage[]) => readonly ChatMessage[]

export interface ChatRoomState extends MessageList {
  /** The member's messages that the server hasn't confirmed, as they were written. Those that have failed are `unsent`. */
  outbox: readonly ChatMessage[]
  /** The chat is being opened. */
  loading: boolean
  /** An older page is on its way. */
  loadingFetchMore: boolean
  /** Why the last page hasn't come. */
  error?: unknown
  /** How many messages have failed: the chat may be gone, or closed to the member. */
  refusals: number
  /** It is, and the member still has unsent words there, to be copied. */
  isClosed: boolean
}
/** What the server doesn't have of a chat, as an earlier page has left it. */
export interface LeftWords {
  drafts?: [messageId: number, html: string][]
  outbox?: ChatMessage[]
}
export type ChatRoom = ReturnType<typeof createChatRoom>

/** How far back a chat is searched for messages that may have arrived, in pages. */
const FARTHEST = 10
/** In seconds: their time is the phone's. */
const CLOCKS_DIFFER = 300

const withoutThose = (own: readonly ChatMessage[], confirmed: readonly ChatMessage[]) => {
  const isConfirmed = ({ uuid }: ChatMessage) => confirmed.some((message) => message.uuid === uuid)
  return own.some(isConfirmed) ? own.filter((message) => !isConfirmed(message)) : own
}

/** What is known of one chat, and what the member has written for it. */
export function createChatRoom(
  readPage: (cursor?: MessageList['cursor']) => Promise<MessageList>,
  left: LeftWords = {},
) {
  const store = createStore<ChatRoomState>({
    messages: [],
    // whether those that were on their way have arrived, nobody knows: their `uuid` keeps them from standing there twice
    outbox: left.outbox?.map((own) => ({ ...own, unsent: true })) ?? [],
    loading: false,
    loadingFetchMore: false,
    refusals: 0,
    isClosed: false,
  })
  /** What has come since each page was asked for: it may be missing there. */
  const missedBy = new Set<Change[]>()
  /** Of each message whose edits are under way, the end of the last one. */
  const edits = new Map<number, Promise<void>>()
  const drafts = new Map(left.drafts)
  const heldBack = new Set<() => unknown>()
  let readings = 0
  const nextPause = growingPauses()

  /** Nobody can go on with the change of a message that is deleted, or says the same by now: its answer was lost. */
  function dropSettledEdits(messages: readonly ChatMessage[]) {
    for (const [id, draft] of drafts) {
      const message = messages.find((each) => each.id === id)
      if (message && (message.deleted || isSameMessage(draft, message.content ?? ''))) drafts.delete(id)
    }
  }
  const reportAll = () => {
    for (const report of heldBack) report()
  }
  function show(list: MessageList, state?: Partial<ChatRoomState>) {
    dropSettledEdits(list.messages)
    const outbox = withoutThose(store.get().outbox, list.messages)
    store.set({ messages: list.messages, cursor: list.cursor, outbox, ...state })
  }
  function hear(change: Change) {
    for (const missed of missedBy) missed.push(change)
    const { messages, cursor } = store.get()
    show({ messages: change(messages), cursor })
  }
  /** `take` gets the page at once: nothing can come between that and the last change that the page has missed. */
  async function read<Taken>(cursor: MessageList['cursor'], take: (page: MessageList) => Taken) {
    const missed: Change[] = []
    missedBy.add(missed)
    try {
      const page = await readPage(cursor)
      return take({ ...page, messages: missed.reduce((messages, change) => change(messages), page.messages) })
    } finally {
      missedBy.delete(missed)
    }
  }
  /**
   * The newest page, and after it the older ones that are held: there, too, messages may have changed. With a signal nobody
   * has asked for it: the server is asked until it answers, and only a refusal is told.
   */
  async function readAgain(unasked?: AbortSignal) {
    const turn = ++readings
    const isLatest = () => turn === readings
    /** The oldest message that has been read again. */
    let next: ChatMessage | undefined
    const take = (page: MessageList) => {
      const held = store.get()
      if (next) {
        if (isLatest()) show(takePageAgain(held, page, next))
      } else if (isLatest() || held.loading) {
        // who waits for the first messages doesn't wait for a later page, too
        show(held.loading ? page : takeNewestPage(held, page), { loading: false, error: undefined })
      }
      return page
    }
    const readOnce = (cursor: MessageList['cursor']) => (isLatest() ? read(cursor, take) : { messages: [] })
    const pages = readBackTo(-Infinity, async (cursor) =>
      unasked ? untilAnswered(async () => readOnce(cursor), unasked, nextPause) : readOnce(cursor),
    )
    try {
      for await (const page of pages) {
        // the last one: a server that doesn't know the cursor would be asked for ever
        if (!isLatest() || !holdsOlder(store.get(), page) || page[0]!.id === next?.id) break
        next = page[0]
      }
    } catch (error) {
      // who opens a chat reads of it, although a later read may go on
      if (!unasked?.aborted && (isLatest() || store.get().loading)) store.set({ loading: false, error })
    }
    void findArrived(isLatest).catch(() => {}) // the next reading looks again
  }
  /** Where only the answer to a message was lost, others may have written so much since that the newest page lacks it. */
  async function findArrived(isWanted: () => boolean) {
    const { messages, cursor } = store.get()
    const getFailed = () => store.get().outbox.filter(({ unsent }) => unsent)
    const sentAt = Math.min(...getFailed().map(({ timestamp }) => timestamp ?? 0)) - CLOCKS_DIFFER
    if (!cursor?.hasMore || (messages[0]?.timestamp ?? 0) < sentAt) return
    let pages = 0
    for await (const page of readBackTo(sentAt, (next) => read(next, (older) => older), cursor)) {
      setOutbox((outbox) => withoutThose(outbox, page))
      if (!isWanted() || !getFailed().length || ++pages === FARTHEST) return
    }
  }
  const setOutbox = (change: (outbox: readonly ChatMessage[]) => readonly ChatMessage[]) =>
    store.set({ outbox: change(store.get().outbox) })
  const drop = (uuid: string | null) => setOutbox((outbox) => outbox.filter((own) => own.uuid !== uuid))

  return {
    store,
    /**
     * What is half-written, as HTML: by the id of the message that it changes, a new one under 0. Composers begin with it,
     * and leave it there when the member goes elsewhere.
     */
    drafts,
    /** By these the composers hand over what was typed last, see `HeldBack`. */
    heldBack,
    /** Whether a change of this message waits to be written on; one that is being saved doesn't. */
    isEditLeft: (id: number) => id !== 0 && drafts.has(id) && !edits.has(id),
    /** For who sees the message while a change of it is being saved: tells if that leaves words. Returns what ends this. */
    onEditLeft(id: number, tell: () => void) {
      let isHeard = true
      void edits.get(id)?.then(() => isHeard && drafts.has(id) && tell())
      return () => {
        isHeard = false
      }
    },
    /** Whether words would get lost with the page. */
    hasUnsentWords() {
      reportAll()
      dropSettledEdits(store.get().messages)
      return drafts.size > 0 || store.get().outbox.length > 0
    },
    setClosed: (isClosed: boolean) => store.set({ isClosed }),
    /** Its member has left the chat for good, with all that hasn't been sent. */
    forget() {
      reportAll() // else the composers would do so when they go
      drafts.clear()
      store.set({ outbox: [], isClosed: false })
    },
    /** Reads the newest page in place of all that is held. */
    open() {
      store.set({ loading: true, error: undefined })
      return readAgain()
    },
    /** Makes up for news that have been missed, however far back, while all that is held stays in view: see `readAgain`. */
    catchUp: readAgain,
    async fetchMore() {
      const { cursor, loading, loadingFetchMore } = store.get()
      if (loading || loadingFetchMore || !cursor?.hasMore) return
      store.set({ loadingFetchMore: true, error: undefined })
      try {
        await read(cursor, (page) => show(takeOlderPage(store.get(), page, cursor), { loadingFetchMore: false }))
      } catch (error) {
        store.set({ loadingFetchMore: false, error })
      }
    },
    addNewMessage: (message: ChatMessage) => hear((messages) => addMessage(messages, message)),
    updateMessage: (change: MessageChange) => hear((messages) => changeMessage(messages, change)),
    /** What the server has of a message now, which may be older than the newest page. */
    async findMessage(id: number) {
      const sentAt = store.get().messages.find((message) => message.id === id)?.timestamp ?? 0
      for await (const messages of readBackTo(sentAt, (cursor) => read(cursor, (page) => page))) {
        const found = messages.find((message) => message.id === id)
        if (found) return found
      }
      return undefined
    },
    /** The server has a message as it was written here, perhaps with other markup. */
    takeEdit(written: string, change: MessageChange) {
      if (drafts.get(change.id) === written) drafts.delete(change.id)
      hear((messages) => changeMessage(messages, change))
    },
    /** Edits of one message go out one after the other: an older text must not follow a newer one. */
    async edit(id: number, deliver: () => Promise<void>) {
      const saved = (edits.get(id) ?? Promise.resolve()).then(deliver)
      const end = saved
        .catch(() => {})
        .then(() => {
          if (edits.get(id) === end) edits.delete(id)
        })
      edits.set(id, end)
      await saved
    },
    /** Shows an own message until the server has it, also where the answer gets lost and only the news arrive. */
    async send(message: ChatMessage, deliver: () => Promise<ChatMessage>) {
      const { messages, outbox } = store.get()
      const isSame = ({ uuid, unsent }: ChatMessage) => uuid === message.uuid && !unsent
      if (messages.some(isSame) || outbox.some(isSame)) return // the second press of a double one
      drop(message.uuid)
      setOutbox((outbox) => [...outbox, message])
      try {
        const confirmed = await deliver()
        // after the news of it, which may have told of its edits or its end as well, the answer says nothing new
        hear((messages) => (messages.some(isSame) ? messages : addMessage(messages, confirmed)))
      } catch {
        if (!store.get().outbox.includes(message)) return
        setOutbox((outbox) => outbox.map((own) => (own === message ? { ...own, unsent: true } : own)))
        store.set({ refusals: store.get().refusals + 1 })
      }
    },
    /** Forgets a message that the server doesn't have. */
    drop,
  }
}
