/*
 * Shows the button for the next step of connecting an AWS account, or none while something needed
 * is missing. With both keys it offers to verify them; the result goes into the shared state,
 * which brings up the remaining fields and switches this component to creating the account. Both
 * steps go through the `run` of the surrounding dialog, which also shows their errors.
 */
import { faKey } from '@fortawesome/free-solid-svg-icons/faKey'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { type Action, useSnackbar } from 'kits/toasts/toastIndex'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useCreateAWSMiniAppAccount } from '~/graphql/hooks/miniApps/mutations/useCreateAWSMiniAppAccount'
import { useVerifyAWSAccount } from '~/graphql/hooks/miniApps/mutations/useVerifyAWSAccount'
import type { CreateMiniAppAccountProps } from '../CreateMiniAppAccount'
import { useMiniAppAccountsContext } from '../CreateMiniAppContextProvider'

const notVerified = new PhraseError('aws_keys_could_not_be_verified', 'These keys open no account.')
const noDomains = new PhraseError('aws_account_without_domains', 'This account has no domain. Please use another one.')

type AWSVerifyCreateButtonProps = CreateMiniAppAccountProps & Pick<Action, 'run' | 'running'>

/** Has the keys verified, then the account connected. */
export function AWSVerifyCreateButton({
  onUpdateSelectedAccount,
  closeModal,
  run,
  running,
}: AWSVerifyCreateButtonProps) {
  const { state, onSetState } = useMiniAppAccountsContext()
  const { awsAccessKey: access, awsSecretKey: secret, accountName: name, selectedDomain: domain } = state
  const { accountSecurity, accountAdminLevel, miniAppSecurity, miniAppAdminLevel } = state
  const { verifyAWSAccount } = useVerifyAWSAccount()
  const { createAccount } = useCreateAWSMiniAppAccount()
  const { enqueueSnackbar } = useSnackbar()
  const isCancelled = useIsGone()
  if (!access || !secret) return null

  // Both steps look alike. The type keeps a click from submitting a form around the button.
  const look = { type: 'button', width: 'fit-content', loading: running } as const
  // Verification is asked for once: after it has succeeded the state holds `verified`, and later
  // renders go past this branch.
  if (!state.verified) {
    const verify = async () => {
      const { verified, domains } = await verifyAWSAccount({ access, secret })
      if (!verified) throw notVerified
      // Keys that work but bring no domain count as a failure, as a domain has to be chosen before
      // the account can be created. The state stays unverified, so the keys can still be changed.
      if (!domains?.length) throw noDomains
      onSetState((before) => ({ ...before, verified, domains }))
    }
    return <Button {...look} text={<Translate id="verify" />} rightIcon={faKey} onClick={() => run(verify)} />
  }

  // Everything has to be filled in: with a name, a domain and three of the four rights chosen
  // there is still no button.
  if (!name || !domain || !accountSecurity || !accountAdminLevel || !miniAppSecurity || !miniAppAdminLevel) return null
  const create = async () => {
    const accountId = await createAccount({
      ...{ access, secret, name, domain },
      manageAccount: { type: accountSecurity, value: accountAdminLevel },
      manageApps: { type: miniAppSecurity, value: miniAppAdminLevel },
    })
    // Comes before the check below, so that the member hears of the new account even when the
    // dialog has gone meanwhile.
    enqueueSnackbar(<Translate id="mini_account_created" />)
    if (isCancelled.current) return // the member is busy with another account by now
    onUpdateSelectedAccount(accountId)
    closeModal()
  }
  return <Button {...look} text={<Translate id="create_account" />} rightIcon={faPlus} onClick={() => run(create)} />
}
