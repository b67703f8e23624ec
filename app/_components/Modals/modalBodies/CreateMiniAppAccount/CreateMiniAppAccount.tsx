import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { CloseButton, DialogEnd, DialogFields } from '~/_components/Modals/modalBodies/MiniApps/dialogParts'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { ChoiceField } from './ChoiceField'
import { useMiniAppAccountsContext } from './CreateMiniAppContextProvider'
import { DebouncedInput } from './DebouncedInput'
import { AWS } from './Forms/AWS'
import { AWSVerifyCreateButton } from './VerifyCreateButtons/AWSVerifyCreateButton'

const options = [{ label: 'AWS', value: 'aws' }]
/** What each host asks for, and the button that goes on. */
const FormTypeMap = new Map([['aws', AWS]])
const VerifyCreateMap = new Map([['aws', AWSVerifyCreateButton]])

export interface CreateMiniAppAccountProps extends ModalBodyProps {
  /** Gets the id of the new account. */
  onUpdateSelectedAccount: (accountId: number) => void
}

/** Connects an account in which mini apps can run. */
export function CreateMiniAppAccount(props: CreateMiniAppAccountProps) {
  const { accountType, accountName, awsAccessKey, awsSecretKey } = useMiniAppAccountsContext().state
  const { error, forgetError, ...action } = useAction({ failure: 'here' })
  const Form = FormTypeMap.get(accountType)
  const VerifyCreateButton = VerifyCreateMap.get(accountType)
  return (
    <DialogFields>
      <UnsavedWorkGuard when={() => !!(accountName || awsAccessKey || awsSecretKey)} />
      {/* what is asked of the server is about what stands here */}
      <DialogFields inert={!!action.running} onChange={forgetError}>
        <ChoiceField label="account_type" valueKey="accountType" options={options} />
        <DebouncedInput autoFocus label="account_name" valueKey="accountName" />
        {Form && <Form />}
      </DialogFields>
      <DialogEnd error={error}>
        <CloseButton id="cancel" onClick={props.closeModal} />
        {VerifyCreateButton && <VerifyCreateButton {...props} {...action} />}
      </DialogEnd>
    </DialogFields>
  )
}
