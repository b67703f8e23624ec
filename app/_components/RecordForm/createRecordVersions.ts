import { isPlainObject, omitBy } from 'es-toolkit'
import { isEmpty } from 'es-toolkit/compat'
import { hasStored } from './hasStored'
import { type LeftChanges, packChanges } from './leftChanges'
import { noList } from './noList'
import { copyPath, findChanges, type RecordRules, takeOverChanges } from './takeOverChanges'

const lacksList = (now: unknown, known: unknown): boolean =>
  now === noList
    ? !isEmpty(known)
    : isPlainObject(now) && isPlainObject(known) && Object.keys(now).some((key) => lacksList(now[key], known[key]))

/** What has gone out: the values, and what the server had by then. */
interface Sent<Values> {
  values: Values
  known: Values
}

/**
 * Knows what the server has of a record that is written, and what the changes here started from. It asks nobody: it is told
 * what was sent, and what came. What the fields show is kept by the form, which hands it in as `values` and goes on with
 * what it gets back.
 */
export function createRecordVersions<Values extends object>(known: Values, rules: RecordRules<Values>) {
  /** What the server has, as far as the form has taken it over. */
  let stored = known
  /** What the changes here started from: the same, but for what others have changed after it was changed here. */
  let start = known
  /** Questions are numbered. What was asked before this one is older than what is known. */
  let asked = 0
  let newest = 0
  /** A save without an answer so far: the server may have it all the same. */
  let unanswered: Sent<Values> | undefined

  const differ = (one: Values, other: Values) => Object.keys(findChanges(one, other, rules)).length > 0

  function follow(values: Values, now: Values) {
    const taken = takeOverChanges(values, start, now, rules)
    start = taken.start
    stored = now
    return taken.values
  }

  /** Who has gone back to how it was has changed nothing: that of the others stays. */
  const giveWay = (values: Values) => (differ(start, stored) ? follow(values, stored) : values)

  /** The fields have taken over what others have stored since it went out: without that here, it would pass for typed. */
  function catchUp(sent: Sent<Values>) {
    if (sent.known !== stored) sent.values = takeOverChanges(sent.values, sent.known, stored, rules).values
    sent.known = stored
    return sent.values
  }

  /**
   * What was sent without an answer, if that has arrived: the newer version has all that it would have changed. Then only
   * what was written since is a change; the rest follows the server.
   */
  function findArrived(now: Values) {
    const sent = unanswered && catchUp(unanswered)
    if (!sent || !differ(sent, stored)) return undefined
    const complete = takeOverChanges(sent, stored, now, rules).values
    return hasStored(complete, stored, now, rules.isStoredAs) ? sent : undefined
  }

  return {
    getStored: () => stored,
    /** What a save of these values would change. */
    findChanges: (values: Values) => findChanges(values, stored, rules),
    giveWay,

    /** A list is missing of which entries are known: no version to go by. */
    lacksList: (now: Values) => lacksList(now, stored),
    /** The server is asked for the record; returns the number of the question. */
    ask: () => ++asked,
    /** Whether the answer to this question is newer than what is known. */
    isNews: (question: number) => question > newest,
    noteAnswer(question: number) {
      newest = question
    },
    /** The server has told of the record since the form was made. */
    hasAnswers: () => newest > 0,
    /**
     * For a version that lacks no list: the values with what others have changed, but for what was changed here.
     * `hasArrived`: it has what was sent without an answer.
     */
    takeOver(values: Values, now: Values) {
      const arrived = findArrived(now)
      if (!arrived) return { values: follow(giveWay(values), now), hasArrived: false }
      start = arrived
      unanswered = undefined
      return { values: follow(values, now), hasArrived: true }
    },

    /** What was changed here and by others. */
    findClashes: (values: Values) => takeOverChanges(values, start, stored, rules).clashes,
    /** These clashes are decided: the keys in `theirs` stay as the others have them, the rest is saved. */
    settleClashes(values: Values, theirs: string[]) {
      start = stored
      return theirs.reduce((settled, path) => copyPath(path, stored, settled), values)
    },

    /** The values go out. What it returns is told what is stored of them, also after the next ones have gone out. */
    send(values: Values) {
      /** What has been stored of it since stands there as the server has it. */
      const out: Sent<Values> = { values, known: stored }
      unanswered = out
      /**
       * All that was sent is stored (`true`), or some of it, as `answer` has it. What was `written` since stays, and is a
       * change of that, unless the fields have gone back to what was stored before.
       */
      return function settle(written: Values, answer: Partial<Values> | true, hasGoneBack: boolean) {
        const sent = catchUp(out)
        const saved = omitBy(answer === true ? sent : answer, (value, key) =>
          lacksList(value, sent[key as keyof Values]),
        )
        const before = hasGoneBack ? stored : sent
        const taken = takeOverChanges(written, before, { ...before, ...saved }, rules)
        out.values = { ...sent, ...saved }
        out.known = stored = { ...stored, ...saved }
        start = { ...start, ...saved }
        newest = ++asked
        return taken.values
      }
    },
    isUnanswered: () => !!unanswered,
    /** No answer is waited for any more. */
    endDoubt() {
      unanswered = undefined
    },

    /** What the client itself gives to a new record is no change. */
    preset(update: (stored: Values) => Partial<Values>) {
      start = stored = { ...stored, ...update(stored) }
    },
    startFrom(update: (start: Values) => Partial<Values>) {
      start = { ...start, ...update(start) }
    },
    /** The changes are dropped. */
    forgetChanges() {
      unanswered = undefined
      start = stored
    },

    /** For the next sign-in. */
    pack: (values: Values) => packChanges(values, start, rules),
    /** Lays what was typed before the session ended over what is stored by now. */
    unpack({ written, before }: LeftChanges<Values>) {
      const taken = takeOverChanges(written as Values, before as Values, stored, rules)
      start = taken.start
      return taken.values
    },
  }
}
