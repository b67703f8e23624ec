/*
 * Awards a badge to members, either picked in a search or named in an uploaded file.
 * `AddBadgeMember` shows the buttons for both ways and swaps them for `ChooseMembers` while a
 * search is open. The picked members are held there, so they are gone once it closes and the next
 * search starts empty. After an award, a report tells who got the badge.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { Column, Row } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useAddBadgeToMultipleUsers } from '~/graphql/hooks/badges'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { UploadFormat } from './UploadFormat'
import { UploadMembersCSVButton } from './UploadMembersCSVButton'
import { useAwardReport } from './useAwardReport'

function ChooseMembers({ badgeId, onEnd }: { badgeId: number; onEnd: () => void }) {
  const [chosen, setChosen] = useState<SearchEntity[]>([])
  const { addBadgeToMultipleUsers } = useAddBadgeToMultipleUsers()
  // A success calls `onEnd` and closes the search. A failure leaves it open with the error above
  // the buttons, so nobody has to be picked again.
  const { run, running, error } = useAction({ failure: 'here', close: onEnd })
  const showReport = useAwardReport()
  // The report needs the answer, so a request that rejects skips it and goes to `error`.
  const award = async () => {
    // Picking nobody is not stopped here: the request then goes out with an empty list.
    const userIds = chosen.map(({ typeSpecificProps }) => typeSpecificProps.id)
    showReport(await addBadgeToMultipleUsers({ userIds, emails: [], badgeId, showInProfile: false }))
  }
  // `useTranslate` is a hook called in the midst of the markup, so it must not come to stand
  // behind a condition or an early return.
  return (
    <Column gap={1}>
      <AsyncSearchAutoComplete
        multiple
        autoFocus
        type={SearchEntityType.user}
        label={<Translate id="add_badge_to_member" />}
        placeholder={useTranslate({ id: 'search_member' })}
        value={chosen}
        onStateChange={setChosen}
      />
      <ModalButtons error={error}>
        <Button
          tertiary
          width="fit-content"
          text={<Translate id="cancel" />}
          disabled={running} // the answer would end the next search
          onClick={onEnd}
        />
        <Button
          width="fit-content"
          text={<Translate id="add_badge_to_member" />}
          loading={running}
          onClick={() => run(award)}
        />
      </ModalButtons>
    </Column>
  )
}

/** Gives the badge to members, found one by one or named in a file. */
export function AddBadgeMember({ badgeId }: { badgeId: number }) {
  // Has three states: undefined before the first search, true during one, false after it. The
  // focus goes to the button only for false, where the search field that held it has vanished; at
  // the first opening it is left alone.
  const [isAdding, setAdding] = useState<boolean>()
  if (isAdding) return <ChooseMembers badgeId={badgeId} onEnd={() => setAdding(false)} />
  return (
    <Row wrap>
      <Button
        width="fit-content"
        leftIcon={faPlus}
        text={<Translate id="add_new_member" />}
        autoFocus={isAdding === false} // where the search has just closed
        onClick={() => setAdding(true)}
      />
      <Row>
        <UploadMembersCSVButton badgeId={badgeId} />
        <UploadFormat />
      </Row>
    </Row>
  )
}
