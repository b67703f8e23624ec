/*
 * Prints a field's options as JSON to read only; without options it shows {}.
 */
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import type { OptionsSettingsProps } from './OptionsSettingsProps'

/**
 * The JSON comes on one line with hardly any spaces, so it must be able to break anywhere.
 */
const Code = styled('pre')({ margin: '0.5rem 0 0', whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' })

/** Settings that nobody can change here. */
export const DefaultOption = ({ options = {} }: Pick<OptionsSettingsProps, 'options'>) => (
  <div>
    <T6 as="h4">
      <Translate id="no_editable_version" />
    </T6>
    <Code>{JSON.stringify(options)}</Code>
  </div>
)
