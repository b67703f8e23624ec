/*
 * Lets somebody choose a badge for a member, previews it on the member's icon and sends the award.
 * The chosen badge and the checkbox are local state, and both the preview and the request are made
 * from them. The request goes through `run` of `useAction`, which supplies the button's loading
 * state and the error above the buttons, and which is handed the closing of the dialog. Changing
 * either input drops the last error.
 */
import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { Row, styled } from 'kits/settings-theme/themeIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { ProfileIcon } from '~/_components/User'
import { Translate } from '~/_translate/Translate'
import type { badgeDetailsFieldsFragment } from '~/graphql/gql/generated'
import { useAddBadgeToUser, useAllBadges } from '~/graphql/hooks/badges'
import { useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { SearchEntityType } from '~/types/typesIndex'

/**
 * A flex item doesn't get narrower than its content by default; `minWidth: 0` lets the field
 * shrink beside the icon.
 */
const Search = styled('div')({ flex: 1, minWidth: 0 })

interface AddBadgeToUserModalBodyProps extends ModalBodyProps {
  userId: number
}

/** Gives a badge to a member, who is shown as others will see them then. */
export default function AddBadgeToUserModalBody({ userId, closeModal }: AddBadgeToUserModalBodyProps) {
  const { data: member } = useMemberProfile(userId)
  // Undefined until a badge is chosen, and again once the choice is cleared.
  const [badge, setBadge] = useState<badgeDetailsFieldsFragment>()
  const [showInProfile, setShowInProfile] = useState(false)
  const { addBadgeToUser } = useAddBadgeToUser()
  const { run, running, error, forgetError } = useAction({ failure: 'here', close: closeModal })
  const { enqueueSnackbar } = useSnackbar()

  // Awards that were taken back are left out, which lets the search offer their badges again. The
  // list is empty until the member has loaded. It serves twice: for the preview, and with
  // `byAttribute` for the entries that the search must not offer.
  const held = member?.badges?.filter(({ deleted }) => !deleted) ?? []
  /** Members have them by their profile alone. */
  const byAttribute = useAllBadges().data?.filter(({ associationType }) => associationType === 'user_attribute') ?? []
  // The award doesn't exist yet, so the preview gives it the id -1. With two held badges and the
  // box ticked, the icon gets three, the new one first; without the tick it gets the two.
  const added = badge && showInProfile ? [{ id: -1, showInProfile, deleted: false, badge }] : []
  // Handed to `addBadgeToUser` instead of being called after it here, because a refused award must
  // not be told as done.
  const tellGiven = () => void enqueueSnackbar(<Translate id="badge_add_success" />)
  // `badge!` holds because the Save button calls `run(save)` only when a badge is chosen.
  const save = () => addBadgeToUser({ badgeId: badge!.id, userId, showInProfile }, tellGiven)
  return (
    <BodyColumn>
      <Row gap={1}>
        <Search>
          <AsyncSearchAutoComplete
            autoFocus
            type={SearchEntityType.badge}
            label={<Translate id="add_badge_to_member" />}
            suppressionList={[...held.map((award) => award.badge), ...byAttribute].map((each) => `badge-${each?.id}`)}
            onStateChange={([chosen]) => {
              // The error belonged to the previous choice. An emptied field passes an empty list,
              // so `chosen` is undefined and Save does nothing.
              forgetError()
              setBadge(chosen?.typeSpecificProps)
            }}
          />
        </Search>
        {member && <ProfileIcon user={{ ...member, badges: [...added, ...held] }} size={80} />}
      </Row>
      <Checkbox
        inlineLabel
        label={<Translate id="show_in_profile_label" />}
        checked={showInProfile}
        onChange={(_, isShown) => {
          // The checkbox is part of the request too, so an error about the earlier one no longer
          // applies.
          forgetError()
          setShowInProfile(isShown)
        }}
      />
      <ModalButtons error={error}>
        <Button tertiary width="fit-content" text={<Translate id="cancel" />} onClick={closeModal} />
        <Button
          width="fit-content"
          text={<Translate id="save" />}
          rightIcon={faFloppyDisk}
          loading={running}
          onClick={() => badge && run(save)}
        />
      </ModalButtons>
    </BodyColumn>
  )
}
