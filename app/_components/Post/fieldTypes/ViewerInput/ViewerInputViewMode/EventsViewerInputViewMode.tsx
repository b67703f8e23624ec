/*
 * Shows the answers to an event together with its seats, locks and end. The event's state comes
 * from the post context and the reader's answer from the props; `findLock` turns both into a
 * reason for each answer. `ViewerInputDefaultViewMode` then draws the answers, unless no seat is
 * left for a reader who isn't attending.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { useOwnedModal } from '~/_components/Modals/ModalOwner'
import { ModalTypes } from '~/_components/Modals/useModal'
import type { EventDatetimeValue } from '~/_components/Post/fieldTypes/EventDatetime/EventDatetimeValue'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useIsRecurringEvent } from '~/_components/Post/PostContext/useIsRecurringEvent'
import { useEachMinute } from '~/_helpers/time/useEachMinute'
import { useGetCorrectLockoutDatetime } from '~/_helpers/time/useGetCorrectLockoutDatetime'
import { Translate } from '~/_translate/Translate'
import { ATTENDING, getSeatsRemaining } from '~/graphql/hooks/posts/postsHooksIndex'
import { getSelectedValue } from '../getSelectedValue'
import type { Answer } from '../ViewerInputOptions'
import { findLock } from './attendance'
import { Note } from './Note'
import { type AnswerProps, ViewerInputDefaultViewMode } from './ViewerInputDefaultViewMode'

/** Nearer to the answers than other parts are to each other. */
const Seats = styled(Note)({ '&:not(:last-child)': { marginBottom: '-0.5rem' } })

/** Whether the reader comes to an event, as long as there are seats and time to say so. */
export function EventsViewerInputViewMode(props: AnswerProps) {
  const { isPast, datetime } = usePostContextState(({ saved }) => ({
    isPast: saved?.typeSpecificProps?.status === 'Past event',
    datetime: saved?.content?.form?.event_datetime?.value as EventDatetimeValue | undefined,
  }))
  const isRecurring = useIsRecurringEvent()
  const { openModal } = useOwnedModal()
  const { getLockoutDatetime } = useGetCorrectLockoutDatetime({
    startUnixTimestamp: datetime?.start_datetime ?? Number.NaN,
  })
  const selectedValue = getSelectedValue(props)
  const findReason = (answer: Answer) => findLock(selectedValue, answer, { ...datetime, getLockoutDatetime })
  // Both reasons go into one text, which stays equal while neither changes. The empty text stands
  // for any answer other than attending.
  useEachMinute(() => `${[ATTENDING, ''].map(findReason)}`) // it closes for those who sign up, and for those who cancel
  // Gives a function that opens the explanation, or a falsy value when the answer is free; a
  // button counts as locked when it gets such a function.
  const getLock = (answer: Answer) => {
    const reason = findReason(answer)
    return (
      reason && (() => openModal(ModalTypes.information, {}, { paragraphs: [<Translate key={reason} id={reason} />] }))
    )
  }

  // Who attends already has a seat, so the count is left undefined: a full event still shows them
  // the buttons, and they can cancel. For others 0 replaces the answers with a note, even when the
  // event is over, while 1 reads "1 seat remaining".
  const seats = selectedValue === ATTENDING ? undefined : getSeatsRemaining(props.savedValue ?? {})
  const closed = isPast && <Translate id="event_closed_warning" />
  return (
    <>
      {seats === 0 && <Note label={<Translate id="event_capacity_warning" />} />}
      {!!seats && <Seats label={`${seats} ${seats === 1 ? 'seat' : 'seats'} remaining`} />}
      {seats !== 0 && (
        <ViewerInputDefaultViewMode {...props} overrideMessage={closed} isRecurring={isRecurring} getLock={getLock} />
      )}
    </>
  )
}
