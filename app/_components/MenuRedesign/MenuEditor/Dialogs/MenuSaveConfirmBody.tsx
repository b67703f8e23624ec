import { Button } from 'kits/buttons/buttonIndex'
import { type ModalBodyProps, useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useGoBack } from 'kits/router/useGoBack'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useAction, useSavedToast } from 'kits/toasts/toastIndex'
import { useNavigate } from 'react-router'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useSwitchBackUser } from '~/graphql/hooks/user/mutations/useSwitchBackUser'
import { routes } from '~/navigation/routes'
import { useMenuEditorContext } from '../MenuEditorContext'

interface MenuSaveConfirmBodyProps extends ModalBodyProps {
  /** The menu is edited in the name of a super administrator: the member's own account comes back with the save. */
  isLogginInAs?: unknown
}

/** Saves the menu for everybody, and leaves the editor. */
export default function MenuSaveConfirmBody({ isLogginInAs, closeModal }: MenuSaveConfirmBodyProps) {
  const { onSaveChanges } = useMenuEditorContext()
  const isClosed = useIsGone()
  const { switchBackUser } = useSwitchBackUser({ startAt: routes.home })
  const { tellSaved } = useSavedToast()
  const navigate = useNavigate()
  const goBack = useGoBack(routes.home)

  const leaveEditor = async () => {
    if (isClosed.current) return // who has closed the dialog meanwhile goes on here, or elsewhere by now
    if (!isLogginInAs) goBack()
    else if ((await switchBackUser()) === false) await navigate(routes.home) // a toast tells why
  }
  const { run, running, error } = useAction({ failure: 'here', close: leaveEditor })
  const confirm = () => onSaveChanges(() => void tellSaved(<Translate id="menu_changes_saved" />))
  return (
    <BodyColumn>
      <T6 as="p" id={useEnclosingModal()?.textId} style={{ margin: 0 }}>
        Are you sure you would like to save global menu changes?
      </T6>
      <ModalButtons error={error}>
        <Button tertiary width="fit-content" text={<Translate id="cancel" />} onClick={closeModal} />
        <Button
          width="fit-content"
          text={<Translate id={isLogginInAs ? 'confirm_and_switch_back' : 'confirm'} />}
          loading={running}
          onClick={() => run(confirm)}
        />
      </ModalButtons>
    </BodyColumn>
  )
}
