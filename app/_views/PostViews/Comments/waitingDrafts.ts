import type { CommentWritingServices } from './createCommentWriting'
import type { Desk, Sheet } from './createDesk'
import { writtenFrom } from './writtenComment'

/** Drafts that wait on the server, or couldn't be deleted there. One opens itself while nobody writes, nor is about to. */
export function createWaitingDrafts(desk: Desk, services: () => CommentWritingServices, requestSave: () => void) {
  /** To the field in which the member stands, by the `key` of its comment. Its words may go on in another field. */
  let visit: { key: number } | undefined
  /** A new draft was begun beside an older one, or perhaps so: servers may tell of the newest alone. */
  let mayHideDraft = false
  const undeleted: { sheet: Sheet; missingFiles: string[] }[] = []

  const isFree = () => desk.get().access === 'open' && visit?.key !== desk.get().key && desk.isIdle()

  function openNext() {
    if (!isFree()) return
    // What the thread knows from the last visit may be out by now, and would go out again with its old words.
    const draft = services().isThreadRead() ? services().findDraft() : undefined
    if (!draft && !undeleted.length) {
      if (mayHideDraft) void services().readThread()
      mayHideDraft = false
      return
    }
    desk.collect()
    if (!isFree()) return
    const kept = undeleted.pop()
    if (kept) {
      desk.start({ ...kept.sheet.written, isUnwanted: true, isToBeOut: false }, kept.missingFiles)
      requestSave()
    } else if (draft) desk.start(writtenFrom(draft))
    desk.sheet.doubts.add() // the last words may still be on their way from the page before this one
  }

  return {
    openNext,
    /** One that couldn't be deleted. It opens again as others do. */
    keep: (sheet: Sheet, missingFiles: string[]) => void undeleted.push({ sheet, missingFiles }),
    noteBegun() {
      mayHideDraft ||= !services().isThreadRead() || !!services().findDraft()
    },
    /** The member stands in the field of this comment, until the returned function is called. */
    visit(key: number) {
      const own = { key }
      visit = own
      return () => {
        if (visit !== own) return false
        visit = undefined
        return true
      }
    },
  }
}
