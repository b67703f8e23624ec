import type { IJodit } from '../component'
import { make } from './elements'
import { linkAddress } from './linkAddress'

/** Takes an address. Where nobody could follow what is in it, `read` says so there and gives nothing. */
export function addressInput(editor: IJodit, value = '', isWanted = (_address: string) => true) {
  const input = make('input', {
    type: 'text',
    inputMode: 'url',
    placeholder: 'https://',
    value,
    oninput: () => input.setCustomValidity(''),
  })
  const read = () => {
    const address = linkAddress(input.value)
    if (address && isWanted(address)) return address
    input.setCustomValidity(editor.i18n('Write an address, such as https://example.com'))
    input.reportValidity()
  }
  return { input, read }
}
