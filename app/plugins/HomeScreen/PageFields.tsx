import type { ReactNode } from 'react'
import { OptionCheckbox } from '~/plugins/PluginSettings/OptionCheckbox'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'

/** Which page a `PluginPage` shows. */
export const PageFields = ({ sessionLabel }: { sessionLabel: ReactNode }) => (
  <>
    <OptionInput name="url" label="Homepage URL" />
    <OptionCheckbox name="sendSession" label={sessionLabel} />
  </>
)
