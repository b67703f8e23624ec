import { UnreadableField, waitForFields } from 'kits/react-tools/HeldBack'

/** Fields answer in the order in which they have come. Of those that can't report, the topmost counts: it may be the newest. */
function findReason(answers: unknown[]) {
  const fields = answers.filter((answer) => answer instanceof UnreadableField)
  const isTopmost = ({ field }: UnreadableField) =>
    !fields.some((other) => field.compareDocumentPosition(other.field) & Node.DOCUMENT_POSITION_PRECEDING)
  return fields.find(isTopmost) ?? answers.find((answer) => answer instanceof Error)
}

/** Knows what the fields of a form still hold back: what was typed last, and files that are on their way. */
export function createFieldReports() {
  const heldBack = new Set<() => unknown>()
  /** The fields show what counts no more, and will be drawn anew: what they hand over as they go isn't taken. */
  let isClosed = false

  /** Has every field report what was typed last. Some answer: why they can't, or with the end of an upload. */
  function collect() {
    const answers = isClosed ? [] : [...heldBack].map((report) => report())
    const uploads = answers.filter((answer) => answer instanceof Promise)
    for (const upload of uploads) upload.catch(() => {}) // of no interest to those who only ask whether there is one
    return { reason: findReason(answers), uploads }
  }

  return {
    heldBack,
    collect,
    /**
     * The same for who needs all of it, files included that are picked meanwhile: rejects with the reason of a field that
     * can't report, or of a failed upload.
     */
    waitForAll: () =>
      waitForFields(() => {
        const { reason, uploads } = collect()
        if (reason) throw reason
        return uploads
      }),
    close() {
      isClosed = true
    },
    open() {
      isClosed = false
    },
    isClosed: () => isClosed,
  }
}
