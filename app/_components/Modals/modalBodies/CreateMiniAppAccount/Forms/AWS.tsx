import { DialogFields } from '~/_components/Modals/modalBodies/MiniApps/dialogParts'
import { ChoiceField } from '../ChoiceField'
import { useMiniAppAccountsContext } from '../CreateMiniAppContextProvider'
import { DebouncedInput } from '../DebouncedInput'
import { AWSSecurity } from './AWSSecurity'

/** The member goes on there: the button that has verified the keys is gone. */
const focusFirstChoice = (fields: HTMLElement | null) => fields?.querySelector<HTMLElement>('[role=combobox]')?.focus()

/** The keys of the account; once they are verified, its domain and who looks after it. */
export function AWS() {
  const { verified = false, domains = [] } = useMiniAppAccountsContext().state
  return (
    <>
      <DebouncedInput isSecret label="aws_access_key" valueKey="awsAccessKey" disabled={verified} />
      <DebouncedInput isSecret label="aws_secret_key" valueKey="awsSecretKey" disabled={verified} />
      {verified && (
        <DialogFields ref={focusFirstChoice}>
          <ChoiceField
            label="select_domain_from_route_53"
            valueKey="selectedDomain"
            options={domains.map((domain) => ({ label: domain, value: domain }))}
          />
          <AWSSecurity />
        </DialogFields>
      )}
    </>
  )
}
