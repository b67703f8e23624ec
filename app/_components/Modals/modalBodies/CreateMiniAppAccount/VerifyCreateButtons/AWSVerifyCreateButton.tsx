import { faKey } from '@fortawesome/free-solid-svg-icons/faKey'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { useModalAction } from 'kits/editor/modals/modalIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { CloseButton } from '~/_components/Modals/modalBodies/MiniApps/DialogFields'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useCreateAWSMiniAppAccount } from '~/graphql/hooks/miniApps/mutations/useCreateAWSMiniAppAccount'
import { useVerifyAWSAccount } from '~/graphql/hooks/miniApps/mutations/useVerifyAWSAccount'
import type { CreateMiniAppAccountProps } from '../CreateMiniAppAccount'
import { useMiniAppAccountsContext } from '../CreateMiniAppContextProvider'

const notVerified = new PhraseError('aws_keys_could_not_be_verified', 'These keys open no account.')
const noDomains = new PhraseError('aws_account_without_domains', 'This account has no domain. Please use another one.')

/** Has the keys verified, then the account connected. */
export function AWSVerifyCreateButton({ onUpdateSelectedAccount, closeModal }: CreateMiniAppAccountProps) {
  const { state, onSetState } = useMiniAppAccountsContext()
  const { awsAccessKey: access, awsSecretKey: secret, accountName: name, selectedDomain: domain, verified } = state
  const { accountSecurity, accountAdminLevel, miniAppSecurity, miniAppAdminLevel } = state
  const { verifyAWSAccount } = useVerifyAWSAccount()
  const { createAccount } = useCreateAWSMiniAppAccount()
  const { enqueueSnackbar } = useSnackbar()
  const { run, running, error } = useModalAction()

  /** The fields are locked meanwhile: the answer is about what they hold. */
  const runLocked = (name: string, work: () => Promise<unknown>) =>
    run(name, async () => {
      onSetState((before) => ({ ...before, isBusy: true }))
      try {
        await work()
      } finally {
        onSetState((before) => ({ ...before, isBusy: false }))
      }
    })
  const verify = async (keys: { access: string; secret: string }) => {
    const { verified, domains } = await verifyAWSAccount(keys)
    if (!verified) throw notVerified
    if (!domains?.length) throw noDomains
    onSetState((before) => ({ ...before, verified, domains }))
  }
  const create = async (account: Parameters<typeof createAccount>[0]) => {
    const accountId = await createAccount(account)
    closeModal()
    enqueueSnackbar(<Translate id="mini_account_created" />)
    onUpdateSelectedAccount(accountId)
  }
  const isComplete = accountSecurity && accountAdminLevel && miniAppSecurity && miniAppAdminLevel
  return (
    <>
      {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
      <ModalButtons>
        <CloseButton id="cancel" onClick={closeModal} />
        {!verified && access && secret && (
          <Button
            type="button"
            width="fit-content"
            text={<Translate id="verify" />}
            rightIcon={faKey}
            loading={!!running}
            onClick={() => void runLocked('verify', () => verify({ access, secret }))}
          />
        )}
        {verified && access && secret && name && domain && isComplete && (
          <Button
            type="button"
            width="fit-content"
            text={<Translate id="create_account" />}
            rightIcon={faPlus}
            loading={!!running}
            onClick={() =>
              void runLocked('create', () =>
                create({
                  ...{ access, secret, name, domain },
                  manageAccount: { type: accountSecurity, value: accountAdminLevel },
                  manageApps: { type: miniAppSecurity, value: miniAppAdminLevel },
                }),
              )
            }
          />
        )}
      </ModalButtons>
    </>
  )
}
