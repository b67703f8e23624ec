import type { ReactNode } from 'react'
import { AddressInput } from '~/plugins/PluginSettings/AddressInput'
import { OptionCheckbox } from '~/plugins/PluginSettings/OptionCheckbox'

/** Which page a `PluginPage` shows. */
export const PageFields = ({ sessionLabel }: { sessionLabel: ReactNode }) => (
  <>
    <AddressInput name="url" label="Homepage URL" />
    <OptionCheckbox name="sendSession" label={sessionLabel} />
  </>
)
