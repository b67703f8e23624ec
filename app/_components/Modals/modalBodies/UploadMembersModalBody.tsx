/*
 * Confirms a bulk award: lists the emails and user ids taken from a file, lets the member choose
 * whether to show the badge in profiles, then uploads both lists. The upload button runs one chain
 * inside `run`: uploadMembers first, then showReport with its result, so a failed upload brings no
 * report, and the error goes to the row of buttons instead. The lists are sent as they came, null
 * included.
 */
import { faFileCsv } from '@fortawesome/free-solid-svg-icons/faFileCsv'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { styled, T5, T6 } from 'kits/settings-theme/themeIndex'
import { SavingToast, useAction } from 'kits/toasts/toastIndex'
import { type ReactNode, useId, useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useUploadMembersCSV } from '~/graphql/hooks/badges/mutations/useUploadMembersCSV'
import { useAwardReport } from './BadgeMemberModalBody/useAwardReport'

/**
 * A long list scrolls within 10rem rather than pushing the checkbox and buttons down, and a long
 * address breaks anywhere rather than running out of the box.
 */
const Box = styled(T6)({ maxHeight: '10rem', overflowY: 'auto', overflowWrap: 'anywhere' })

function Found({ labelId, children }: { labelId: string; children: ReactNode }) {
  // The body holds two of these groups, so each needs an id of its own for aria-labelledby to find
  // the right heading.
  const id = useId()
  return (
    <div>
      <T5 id={id}>
        <Translate id={labelId} />:
      </T5>
      {/* the keyboard scrolls what has the focus */}
      <Box as="div" role="group" aria-labelledby={id} tabIndex={0}>
        {children}
      </Box>
    </div>
  )
}

interface UploadMembersModalBodyProps extends ModalBodyProps {
  badgeId: number
  /** None where the file has no such column. */
  emails: string[] | null
  /**
   * Null, like an empty list, leaves the box under its heading empty.
   */
  userIds: number[] | null
}

/** Shows whom a file names before they all get the badge. */
export default function UploadMembersModalBody({
  badgeId,
  emails,
  userIds,
  closeModal,
  titleId,
}: UploadMembersModalBodyProps) {
  // Read at the click that starts the upload. The checkbox is locked while that runs, so what it
  // shows stays what was sent.
  const [showInProfile, setShowInProfile] = useState(false)
  const { uploadMembers } = useUploadMembersCSV({ badgeId })
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })
  const showReport = useAwardReport()
  return (
    <BodyColumn>
      {running && <SavingToast message={<Translate id="uploading" />} />}
      <BodyHeading as="h2" id={titleId}>
        <Translate id="upload_badge_users_label" />
      </BodyHeading>
      <Found labelId="emails">
        {emails?.map((email) => (
          <div key={email}>{email}</div>
        ))}
      </Found>
      <Found labelId="user_ids">{userIds?.join(', ')}</Found>
      <Checkbox
        inlineLabel
        label={<Translate id="show_in_profile_label" />}
        checked={showInProfile}
        disabled={running}
        onChange={(_, isShown) => setShowInProfile(isShown)}
      />
      <ModalButtons error={error}>
        <Button tertiary width="fit-content" text={<Translate id="cancel" />} onClick={closeModal} />
        <Button
          secondary
          width="fit-content"
          leftIcon={faFileCsv}
          text={<Translate id="upload" />}
          loading={running}
          onClick={() => run(async () => showReport(await uploadMembers({ showInProfile, emails, userIds })))}
        />
      </ModalButtons>
    </BodyColumn>
  )
}
