import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Select } from 'kits/form-controls/formControlsIndex'
import { DialogFields } from '~/_components/Modals/modalBodies/MiniApps/DialogFields'
import { Translate } from '~/_translate/Translate'
import { useMiniAppAccountsContext } from './CreateMiniAppContextProvider'
import { DebouncedInput } from './DebouncedInput'
import { AWS } from './Forms/AWS'
import { AWSVerifyCreateButton } from './VerifyCreateButtons/AWSVerifyCreateButton'

const options = [{ label: 'AWS', value: 'aws' }]
/** What each host asks for, and the buttons that end it. */
const FormTypeMap = new Map([['aws', AWS]])
const VerifyCreateMap = new Map([['aws', AWSVerifyCreateButton]])

export interface CreateMiniAppAccountProps extends ModalBodyProps {
  /** Gets the id of the new account. */
  onUpdateSelectedAccount: (accountId: string) => void
}

/** Connects an account in which mini apps can run. */
export function CreateMiniAppAccount(props: CreateMiniAppAccountProps) {
  const { state, onSetState } = useMiniAppAccountsContext()
  const { accountType } = state
  const Form = FormTypeMap.get(accountType)
  const VerifyCreateButton = VerifyCreateMap.get(accountType)
  return (
    <DialogFields>
      <DialogFields inert={state.isBusy}>
        <Select
          label={<Translate id="account_type" />}
          options={options}
          value={accountType}
          onChange={({ target }) => onSetState((before) => ({ ...before, accountType: String(target.value) }))}
        />
        <DebouncedInput label="account_name" valueKey="accountName" />
        {Form && <Form />}
      </DialogFields>
      {VerifyCreateButton && <VerifyCreateButton {...props} />}
    </DialogFields>
  )
}
