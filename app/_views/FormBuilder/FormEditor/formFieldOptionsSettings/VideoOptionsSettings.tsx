/*
 * Edits the options of a video field: three flags, a limit to one video and a disclaimer. No state
 * is held here. The controls read from `options` and write one option each through `useSetOption`,
 * so a change shows once the new options arrive as props.
 */
import { Column } from 'kits/settings-theme/themeIndex'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { Translate } from '~/_translate/Translate'
import type { OptionsSettingsProps } from './OptionsSettingsProps'
import { SettingCheckbox } from './SettingCheckbox'
import { useSetOption } from './useSetOption'

/**
 * Each name is both the key of the option and the id of its phrase. The flags are stored as 1 or
 * 0, not as booleans.
 */
const flags = ['show_download', 'show_embed', 'show_view_report']
const textOnly = { imageEnabled: false, emojiEnabled: true } // a form has no place to store pictures

export function VideoOptionsSettings({ options = {}, fieldId }: OptionsSettingsProps) {
  const set = useSetOption(fieldId)
  return (
    <Column>
      {flags.map((name) => (
        <SettingCheckbox
          key={name}
          id={name}
          isTicked={!!options[name]}
          onChange={(isTicked) => set(name, isTicked ? 1 : 0)}
        />
      ))}
      <SettingCheckbox
        id="restrict_to_one_video"
        isTicked={options.max === 1}
        onChange={(isTicked) => set('max', isTicked ? 1 : undefined)}
      />
      <CustomEditor
        label={<Translate id="disclaimer" />}
        pluginConfig={textOnly}
        value={options.disclaimer ?? ''}
        onChange={(disclaimer) => set('disclaimer', disclaimer)}
      />
    </Column>
  )
}
