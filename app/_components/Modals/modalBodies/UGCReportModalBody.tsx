/*
 * Collects a description for a report on a post, comment or profile and sends it with the ids from
 * the props. The typed text lives in `description`; the guard can pack it under the name in
 * `parcel` when the member leaves, and the next opening for the same target takes it back as its
 * first text. Sending goes through `run`, whose error is handed to the row of buttons.
 */
import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { MultilineInput } from 'kits/form-controls/formControlsIndex'
import { takeBack } from 'kits/session-native/luggage'
import { Column, T6 } from 'kits/settings-theme/themeIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { type UGCReport, UGCReportType, useCreateUGCReport } from '~/graphql/hooks/report/mutations/useCreateUGCReport'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'

/**
 * The Record type demands a label for each report type, so a new enum member does not compile
 * until it has one here.
 */
export const ReportTypeLabel: Record<UGCReportType, string> = {
  [UGCReportType.post]: 'Post',
  [UGCReportType.comment]: 'Comment',
  [UGCReportType.profile]: 'Profile',
}

const DETAILS = 'Add report details...'

export interface UGCReportModalBodyProps extends ModalBodyProps, Omit<UGCReport, 'description'> {}

/** Takes the member's words about what they report. */
export function UGCReportModalBody({
  reportType,
  roomId,
  postId,
  commentId,
  reportedUserId,
  closeModal,
}: UGCReportModalBodyProps) {
  // Names the kept text by its target. Missing ids leave their commas standing: post 12 by user 7
  // gives `,12,,7` after the type, while a comment's id would fill the gap, so the two stay apart.
  const parcel = `report ${[reportType, postId, commentId, reportedUserId].join()}`
  // The function form makes React call takeBack on mounting, not at each keystroke; with nothing
  // kept, the field starts empty.
  const [description, setDescription] = useState(() => takeBack<string>(parcel) ?? '')
  const { createReport } = useCreateUGCReport()
  const { enqueueSnackbar } = useSnackbar()
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })

  // The snackbar comes only after createReport has resolved: a rejection leaves this function
  // before it and reaches `run`.
  const submit = async () => {
    await createReport({ reportType, roomId, postId, commentId, reportedUserId, description })
    enqueueSnackbar(<Translate id="report_submitted" defaultText="Your report has been submitted" />)
  }
  return (
    <Column gap={1}>
      <UnsavedWorkGuard
        when={() => !!description.trim()}
        pack={() => (description.trim() ? { name: parcel, content: description } : undefined)}
      />
      <T6>
        <Translate id="report_type" /> <strong>{ReportTypeLabel[reportType]}</strong>
      </T6>
      <MultilineInput
        aria-label={DETAILS}
        placeholder={DETAILS}
        autoFocus
        style={{ height: 300, maxHeight: 'none' }}
        value={description}
        onChange={({ target }) => setDescription(target.value)}
      />
      <ModalButtons error={error} style={{ justifyContent: 'space-between' }}>
        <Button
          width="fit-content"
          text={<Translate id="submit" />}
          rightIcon={faPaperPlane}
          loading={running}
          disabled={running}
          onClick={() => run(submit)}
        />
        <Button tertiary width="fit-content" text={<Translate id="cancel" />} disabled={running} onClick={closeModal} />
      </ModalButtons>
    </Column>
  )
}
export default UGCReportModalBody
