import { Select } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import { useMiniAppAccountsContext } from '../CreateMiniAppContextProvider'
import { DebouncedInput } from '../DebouncedInput'
import { AWSSecurity } from './AWSSecurity'

/** The keys of the account; once they are verified, its domain and who looks after it. */
export function AWS() {
  const { state, onSetState } = useMiniAppAccountsContext()
  const { verified = false, domains = [], selectedDomain = '' } = state
  return (
    <>
      <DebouncedInput isSecret label="aws_access_key" valueKey="awsAccessKey" disabled={verified} />
      <DebouncedInput isSecret label="aws_secret_key" valueKey="awsSecretKey" disabled={verified} />
      {verified && (
        <>
          <Select
            label={<Translate id="select_domain_from_route_53" />}
            options={domains.map((domain) => ({ label: domain, value: domain }))}
            value={selectedDomain}
            onChange={({ target }) => onSetState((before) => ({ ...before, selectedDomain: String(target.value) }))}
          />
          <AWSSecurity />
        </>
      )}
    </>
  )
}
