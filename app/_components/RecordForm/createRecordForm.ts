import { isPlainObject, uniq } from 'es-toolkit'
import { createStore } from 'kits/react-tools/createStore'
import { expectParcel, type Parcel, takeBack } from 'kits/session-native/luggage'
import { isPhrase } from 'kits/settings-theme/failureText'
import { isGone } from '~/_components/ReadFailure/isGone'
import { createRefusal, createServerFailure, inDoubt, isRefusal } from '~/graphql/client/failurePhrase'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import { createFieldReports } from './createFieldReports'
import { createRecordVersions } from './createRecordVersions'
import type { LeftChanges, MissingPart } from './leftChanges'
import { MissingValue } from './MissingValue'
import { parcelOf } from './parcelOf'
import { type AnyRules, type Changes, type RecordRules, rulesWithin } from './takeOverChanges'

export interface SaveSteps<Values extends object> {
  /** What the server doesn't have yet; of a new record, what differs from its first values. */
  changes: Changes<Values>
  /** For a save in several steps: these values are stored now, and stay so if a later step fails. */
  settle: (stored: Partial<Values>) => void
}

export type ReplaceAnswer = boolean | string[]

/** What a form asks of whoever has the record. */
export interface RecordServices<Values extends object> {
  /**
   * Of which kind the record is, and its id. By this name the form finds again what was typed when a session has ended;
   * without it, the browser asks then whether that may go.
   */
  name?: string
  /**
   * The record as the server has it now; nothing when it is gone. `undefined` is for new records alone: of a stored one a
   * save without it would take back what others have changed.
   */
  read: (() => Promise<Values | null | undefined>) | undefined
  /**
   * Resolves with the stored record, or with `true` once that is stored; `false` is a refusal. `undefined` doesn't compile:
   * it is what an empty answer leaves of a record, and must not pass for a success.
   */
  save: (values: Values, steps: SaveSteps<Values>) => Promise<Values | boolean>
  /**
   * Brings up to date what `read` doesn't, such as a list behind the form: a save ends with it, and so does the look after a
   * lost answer. It never rejects.
   */
  showStored?: () => unknown
  /**
   * Asked where others have changed the same keys since the edit began, those of a record within as "key.inner": a yes puts
   * these values in place of theirs. A list names the keys that stay as the others have them; the rest is saved.
   */
  mayReplace?: (keys: string[]) => ReplaceAnswer | Promise<ReplaceAnswer>
  /** Hears of what others have stored since the edit began, before what is `written` here takes it over. */
  onOthersChanges?: (written: Values, now: Values) => void
}

export interface RecordFormState<Values extends object> {
  values: Values
  /** The values are a record's, and no mere start of one that is still to be read. */
  isKnown: boolean
  /** Changes are taken. Until then they would go by what the server may no longer have. */
  isReady: boolean
  /** Why the record could not be read when the edit began. */
  readFailure?: unknown
  /** From the press of a button to the end; uploads are waited for meanwhile. */
  isSaving: boolean
  /** The last upload has ended: what is written by now is what a save sends. */
  isFinal: boolean
  /** What was written is on its way, and can't be taken back any more. */
  isSending: boolean
  /** Why the last save has failed, until the next one. */
  failure?: unknown
  /** What didn't come along from before the last sign-in. */
  missing: MissingPart[]
  /** Counts how often the fields were to be drawn anew. */
  round: number
}

const hasUnmergedList = (value: unknown, rules: AnyRules = {}): boolean =>
  Array.isArray(value) ||
  (isPlainObject(value) &&
    Object.entries(value).some(([key, part]) => !rules.merge?.[key] && hasUnmergedList(part, rulesWithin(rules, key))))

interface RecordStart<Values extends object> {
  /** What a new record begins with. */
  empty: Values
  /** What is known of a stored one. */
  held?: Values
  rules?: RecordRules<Values>
}

/**
 * Holds a record while it is written. It is no part of the page: elements that show it may come and go.
 *
 * Others may change the same record meanwhile. So it is read when the edit begins and before each save, and what they have
 * changed is taken over, but for what was changed here.
 */
export function createRecordForm<Values extends object>(
  { empty, held, rules = {} }: RecordStart<Values>,
  services: () => RecordServices<Values>,
) {
  const isNew = !services().read
  /** Whether changes may be taken before the server has told of the record. */
  const isMerged = (values: Values) => isNew || !hasUnmergedList(values, rules as AnyRules)
  const isKnown = isNew || !!held
  const { get, set, subscribe } = createStore<RecordFormState<Values>>({
    values: held ?? empty,
    isKnown,
    isReady: isKnown && isMerged(held ?? empty),
    isSaving: false,
    isFinal: false,
    isSending: false,
    missing: [],
    round: 0,
  })
  const versions = createRecordVersions(held ?? empty, rules)
  const reports = createFieldReports()
  let isMade = false
  let isEdited = false
  let sending: Promise<unknown> | undefined
  /** The save that tells how it went; none once it is given up. */
  let current: symbol | undefined
  /** What follows if the last save, whose failure was told, turns out to have arrived. */
  let endLate: (() => void) | undefined
  let failurePlaces = 0

  const setValues = (change: Partial<Values>) => set({ values: { ...get().values, ...change } })

  const getChanges = () => versions.findChanges(get().values)
  const isChanged = () => Object.keys(getChanges()).length > 0

  const giveWay = () => set({ values: versions.giveWay(get().values) })

  const getParcel = () => parcelOf(services().name)

  /** Lays what was typed before the session ended over what is stored by now. */
  function takeUpLeft() {
    const left = takeBack<LeftChanges<Values>>(getParcel())
    if (!left) return
    const values = versions.unpack(left)
    reports.close()
    set({ values, missing: left.missing, round: get().round + 1 })
  }

  function takeOver(now: Values) {
    if (versions.lacksList(now)) return
    reports.collect()
    const hasBegun = versions.hasAnswers() || isChanged() // what the first answer brings may have been stored long before
    if (hasBegun) services().onOthersChanges?.(get().values, now)
    const { values, hasArrived } = versions.takeOver(get().values, now)
    set({ values, ...(hasArrived && { failure: undefined }) })
    if (isEdited && !get().isKnown) takeUpLeft()
    set({ isKnown: true, isReady: get().isReady || isMerged(now) })
    if (hasArrived && !isChanged()) endLate?.()
  }

  /** Takes over what others have stored since the last look. */
  async function readAnew() {
    const { read } = services()
    if (!read) return
    const question = versions.ask()
    const now = await read()
    if (!now) throw isGone
    if (versions.lacksList(now)) throw createServerFailure()
    if (versions.isNews(question)) {
      takeOver(now)
      versions.noteAnswer(question)
    }
    set({ isReady: true, readFailure: undefined })
  }

  /** While somebody thinks about the question others may change more: after a yes the record is read once again. */
  async function mayReplace(): Promise<boolean> {
    const ask = services().mayReplace
    const clashes = versions.findClashes(get().values)
    if (!ask || !clashes.length) return true
    const answer = await ask(clashes)
    if (!answer) return false
    set({ values: versions.settleClashes(get().values, answer === true ? [] : answer) })
    await readAnew()
    return mayReplace()
  }

  /** After a lost answer: all that shows the record follows the server, and `takeOver` finds what has arrived of it. */
  async function look() {
    try {
      await readAnew()
    } catch (failure) {
      if (!isPhrase(failure) && !isRefusal(failure)) throw failure // nobody has answered
    }
    await services().showStored?.()
  }

  /** The form may be closed by then. */
  const lookOnceReachable = () => void untilAnswered(look).catch(() => {})

  async function send() {
    const { reason } = reports.collect() // a question may have been open since the last words
    if (reason) throw reason
    const { round, values } = get()
    const changes = versions.findChanges(values)
    const settleVersions = versions.send(values)
    const settle = (answer: Partial<Values> | true) =>
      set({ values: settleVersions(get().values, answer, get().round !== round) })
    let answer: Values | boolean
    try {
      answer = await services().save(values, { changes, settle })
    } catch (failure) {
      if (!services().read || isRefusal(failure)) throw failure
      await look().catch(lookOnceReachable)
      if (versions.isUnanswered()) throw failure
      return // only the answer got lost: the record has come back as it was sent
    }
    if (!answer) throw createRefusal()
    settle(answer)
    versions.endDoubt()
    await services().showStored?.()
  }

  /** A save that waits for uploads ends without a word; one that is on its way ends so, too, but it is stored. */
  function giveUpSave() {
    current = undefined
    endLate = undefined
    if (!get().isSending) set({ isSaving: false, isFinal: false })
  }

  return {
    get,
    subscribe,
    /** Its fields stand within a `HeldBack` of this. */
    heldBack: reports.heldBack,
    takeOver,
    readAnew,
    /** The values, with the last words of every field. */
    collect() {
      reports.collect()
      return get().values
    },
    /** Updaters get the values as they are by then: a field may report while another one changes. */
    change(update: (values: Values) => Partial<Values>) {
      if (!get().isReady || reports.isClosed()) return
      setValues(update(get().values))
      if (get().failure instanceof MissingValue) set({ failure: undefined })
    },
    /** What the client itself gives to a new record: no reason to ask before it is left. */
    preset(update: (values: Values) => Partial<Values>) {
      versions.preset(update)
      setValues(update(get().values))
    },
    /** For a way back of one part; a save does it anyway. */
    giveWay,
    /** For a change that was begun elsewhere, as in a dialog, before others have changed the same: what it goes by. */
    startFrom: versions.startFrom,
    /** For when its fields are on the screen: what was typed before the session ended comes back. Returns what ends that. */
    expectLeft: () => expectParcel(getParcel()),
    /** By this name it waits. */
    getParcel,
    /** Reads the record as the server has it; for when an edit begins, and to try that again. */
    async begin() {
      isEdited = true
      if (get().isKnown) takeUpLeft()
      set({ isReady: get().isKnown && (isMerged(get().values) || isChanged()) }) // an edit that was left goes on
      try {
        await readAnew()
      } catch (readFailure) {
        const isOver = (readFailure === isGone || isRefusal(readFailure)) && !isChanged() // else there is something to lose
        set({ readFailure, ...(isOver && { isKnown: false, isReady: false }) })
      }
    },
    /**
     * One at a time. Whether all is stored; `failure` says why not. `isSavable` is asked just before it is sent: what was
     * complete at the press may be so no more. `onArrived` is called where all turns out to be stored after such a failure,
     * unless the member has given up or written on.
     */
    async save(isSavable: (values: Values) => boolean = () => true, onArrived?: () => void) {
      if (get().isSaving || (isMade && !services().read)) return false // a new record would be made twice
      const own = Symbol()
      const isGivenUp = () => current !== own
      current = own
      endLate = undefined
      let isSent = false
      set({ isSaving: true, failure: undefined })
      try {
        await reports.waitForAll()
        if (isGivenUp()) return false
        set({ isFinal: true })
        await readAnew()
        await reports.waitForAll() // where the edit outlives the save, more may be written by now
        if (isGivenUp()) return false
        giveWay()
        if (!(await mayReplace()) || isGivenUp() || !isSavable(get().values)) return false
        isSent = true
        set({ isSending: true })
        sending = send()
        await sending
        set({ missing: [] })
        isMade = true
        return !isGivenUp()
      } catch (failure) {
        if (!isGivenUp()) {
          endLate = onArrived
          set({ failure })
        }
        return false
      } finally {
        if (isSent || !isGivenUp()) set({ isSaving: false, isFinal: false, isSending: false })
      }
    },
    giveUpSave,
    /** For an element that shows `failure`; returns what ends that. */
    showFailures() {
      failurePlaces++
      return () => void failurePlaces--
    },
    isFailureShown: () => failurePlaces > 0,
    /** What a save would change: for a button that depends on it. */
    getChanges,
    /** Whether a button to save has anything to do: for `useStore`, which must not have fields report. */
    isChanged,
    /** Whether anything would be lost. To be asked at the moment of leaving: fields may hold back what was typed last. */
    isUnsaved() {
      const { reason, uploads } = reports.collect()
      return !!reason || uploads.length > 0 || isChanged()
    },
    /** For `keepUnsavedWork`. Of what can't wait in the browser, the form says later that it is missing. */
    work: {
      settle: async () => sending,
      pack(): Parcel | undefined {
        const { reason, uploads } = reports.collect()
        if (!reason && !uploads.length && !isChanged()) return undefined
        if (!services().name) return { name: 'form' }
        const { missing, ...left } = versions.pack(get().values)
        const all = [...get().missing, ...missing]
        if (uploads.length) all.push('files')
        if (reason) all.push('unreadable')
        if (isNew && (get().isSaving ? versions.isUnanswered() : get().failure === inDoubt)) all.push('answer')
        return { name: getParcel(), content: { ...left, missing: uniq(all) } }
      },
    },
    /** Takes back what was changed of this key. */
    restore: (key: keyof Values) => setValues({ [key]: versions.getStored()[key] } as Partial<Values>),
    /** Back to what is stored, but for what is `kept`. What fields hand over as they go counts no more. */
    reset(kept?: Partial<Values>) {
      giveUpSave()
      reports.close()
      versions.forgetChanges()
      set({
        values: { ...versions.getStored(), ...kept },
        failure: undefined,
        readFailure: undefined,
        missing: [],
        round: get().round + 1,
      })
    },
    /** The fields of an earlier round have gone. */
    open: reports.open,
  }
}
export type RecordForm<Values extends object> = ReturnType<typeof createRecordForm<Values>>
