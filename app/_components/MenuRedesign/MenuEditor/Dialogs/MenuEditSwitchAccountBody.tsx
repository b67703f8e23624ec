/*
 * Looks through the accounts that the member manages for a super admin and offers to switch into
 * it, starting at the menu editor. Until the list is answered a loader shows, and a failed read
 * shows its own message instead. Cancelling leads to the home page.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { type ModalBodyProps, useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { LateLoader } from 'kits/loaders/loaderIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useNavigate } from 'react-router'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { Translate } from '~/_translate/Translate'
import { accountNotChanged } from '~/graphql/hooks/user/mutations/sessionChange'
import { useSwitchUser } from '~/graphql/hooks/user/mutations/useSwitchUser'
import { useManagers } from '~/graphql/hooks/user/query/useManagers'
import { routes } from '~/navigation/routes'

/** Brings an administrator of the organisation into an account that may change the menu. */
export default function MenuEditSwitchAccountBody({ closeModal }: ModalBodyProps) {
  // The list is searched below before isAnswered is looked at, so useManagers has to hand out an
  // array from the start.
  const { data: managers, isAnswered, ...read } = useManagers()
  const failedRead = useMissingRead(isAnswered, read)
  // The first match is taken if there are several. Without one the switch button is left out, and
  // once the list is answered a line says so.
  const superAdmin = managers.find(({ adminLevel }) => adminLevel === 'super')
  // Failures are shown in this dialog, with the same accountNotChanged message whatever the error
  // was.
  const { lazySwitchUser, loading, error } = useSwitchUser({ isToldByCaller: true, startAt: routes.menuEditor })
  const navigate = useNavigate()
  const cancel = () => {
    // Closing the dialog alone would leave the member on the page beneath it, so cancelling also
    // changes the route.
    void navigate(routes.home)
    closeModal()
  }
  return (
    <BodyColumn style={{ width: '100%' }}>
      <T6 as="p" id={useEnclosingModal()?.textId} style={{ margin: 0 }}>
        Please switch into the Super Admin account in order to edit the global menu
      </T6>
      {failedRead.failure ? (
        <FailedRead {...failedRead} />
      ) : !isAnswered ? (
        <LateLoader size={32} isRelative />
      ) : (
        !superAdmin && <T6 as="p">You are not managing a super admin :(</T6>
      )}
      {error && <ErrorMessageBox error={accountNotChanged} />}
      <ModalButtons>
        <Button tertiary width="fit-content" text={<Translate id="cancel" />} disabled={loading} onClick={cancel} />
        {superAdmin && (
          <Button
            width="fit-content"
            text={<Translate id="switch_account" />}
            loading={loading}
            onClick={() => void lazySwitchUser({ userId: superAdmin.id })}
          />
        )}
      </ModalButtons>
    </BodyColumn>
  )
}
