/*
 * Offers preset times and, on request, a date and time picker, and hands the chosen moment to
 * updatePostSchedule in unix seconds. A preset is saved with one click, whereas a time from the
 * picker is first kept in selectedDate and saved with its own button. Both ways go through
 * onSetTimeAndSave, so they share the check for a past time, the running state and the error. That
 * error stands on top while no date is selected, and beside the Schedule button otherwise.
 */
import { faCalendarDays } from '@fortawesome/free-solid-svg-icons/faCalendarDays'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { DateTimePicker } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { formatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { getSchedulePresets, getTimeZoneName } from './schedulePresets'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  // as wide as the dialog: the focus ring of the outermost buttons needs some room
  margin: '-1rem',
  padding: '1rem',
  maxHeight: 'calc(100vh - 15rem)',
  '@media (max-height: 30rem)': { maxHeight: 'calc(100dvh - 11rem)' }, // beside a phone's keyboard
  overflowY: 'auto',
  '& > *': { flexShrink: 0 },
})
const Hints = styled(T7)(({ theme }) => ({
  display: 'flex',
  justifyContent: 'space-between',
  color: theme.color.neutral[500],
}))

/**
 * Serves as a ref callback. It stands outside the component so that it stays the same function:
 * React would call an inline one again after every render, and the focus would jump back to the
 * first input each time. On removal it gets null, hence the optional chaining.
 */
const focusField = (box: HTMLElement | null) => box?.querySelector('input')?.focus()

interface SchedulePostModalBodyProps extends ModalBodyProps {
  /** Takes unix seconds; the dialog stays with the reason when it fails. */
  updatePostSchedule: (time: number) => Promise<unknown>
}

/** Asks when a post is to be published. */
export default function SchedulePostModalBody({ updatePostSchedule, closeModal }: SchedulePostModalBodyProps) {
  // Held from the first render, so that the presets don't shift while the dialog is open. Whether
  // a time has passed is measured against the real clock instead, in isOver.
  const [now] = useState(() => new Date())
  const [showDateTime, setShowDateTime] = useState(false)
  const [selectedDate, setSelectedDate] = useState<number>()
  const savingDraft = usePostContextState((post) => post.savingDraft)
  const customTime = useTranslate({ id: 'set_custom_time', defaultText: 'Another time' })
  const { run, running, error, forgetError } = useAction({ failure: 'here', close: closeModal })
  // While the draft is still being saved nothing can be scheduled either, so the buttons wait for
  // both.
  const isBusy = !!savingDraft || running

  const timeIsOver = useTranslate({ id: 'time_is_over', defaultText: 'This time has already passed.' })
  // Seconds are compared with the clock's milliseconds: 1700000000 becomes 1700000000000. No time,
  // or 0, does not count as over.
  const isOver = (seconds?: number) => !!seconds && seconds * 1000 <= Date.now()
  // Called without an argument when the picker is emptied, which takes the Schedule button away. A
  // refusal belonged to the former time, so each change clears it.
  const choose = (seconds?: number) => {
    setSelectedDate(seconds)
    forgetError()
  }
  const onSetTimeAndSave = (seconds: number) =>
    run(() => {
      // Thrown inside the action, so that it shows up as the error just as a refusal by the server
      // does, and updatePostSchedule is not called.
      if (isOver(seconds)) throw new Error(timeIsOver) // the dialog may have stood open overnight
      return updatePostSchedule(seconds)
    })
  return (
    <Column>
      {error && !selectedDate && (
        <ErrorMessageBox style={{ position: 'sticky', top: 0, zIndex: 4 }}>{error}</ErrorMessageBox>
      )}
      <Hints as="div">
        {getTimeZoneName(now)}
        <span role="status">{savingDraft && <Translate id="saving_draft" defaultText="Saving draft..." />}</span>
      </Hints>
      {getSchedulePresets(now).map(({ id, defaultText, time }) => (
        <Button key={id} tertiary withBorder disabled={isBusy} onClick={() => onSetTimeAndSave(time.getTime() / 1000)}>
          <Translate id={id} defaultText={defaultText} />
          <span>{formatTimestamp(time.getTime() / 1000, 'MMM D, h:mm A')}</span>
        </Button>
      ))}
      <HorizontalLine styles={{ margin: '0.5rem 0' }} />
      {showDateTime ? (
        <>
          <div ref={focusField}>
            <DateTimePicker
              showTime
              label={customTime}
              disableBefore={new Date()}
              startTime={new Date()}
              onChange={choose}
              onEmpty={() => choose()}
            />
          </div>
          {selectedDate && (
            <ModalButtons error={error ?? (isOver(selectedDate) && timeIsOver)}>
              <Button
                width="fit-content"
                text={<Translate id="schedule" defaultText="Schedule" />}
                loading={running}
                disabled={isBusy}
                onClick={() => onSetTimeAndSave(selectedDate)}
              />
            </ModalButtons>
          )}
        </>
      ) : (
        <Button
          tertiary
          withBorder
          text={customTime}
          rightIcon={faCalendarDays}
          disabled={isBusy}
          onClick={() => setShowDateTime(true)}
        />
      )}
    </Column>
  )
}
