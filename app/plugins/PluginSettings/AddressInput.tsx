import { Hint } from '~/_components/FormElements/Hint'
import { Translate } from '~/_translate/Translate'
import { OptionInput, type OptionInputProps } from './OptionInput'
import { usePluginSettings } from './PluginSettingsContext'

const leadsOutside = /^\s*([a-z][a-z\d+.-]*:|[\\/]{2})/i

/** An option that holds the address of a page. Who forgets the "https://" reads at once where it leads. */
export function AddressInput(field: OptionInputProps) {
  const address: string = usePluginSettings()!.options[field.name] ?? ''
  const isOwnPage = !!address.trim() && !leadsOutside.test(address)
  return (
    <div>
      <OptionInput {...field} />
      <Hint as="div" role="status" style={{ marginTop: isOwnPage ? '0.25rem' : 0 }}>
        {isOwnPage && <Translate id="opens_own_page" defaultText="This opens a page of this client" />}
      </Hint>
    </div>
  )
}
