import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { usePluginSettings } from './PluginSettingsContext'

/** Writes the option `html`. */
export function HtmlOption({ label }: { label: string }) {
  const { options, setOption } = usePluginSettings()!
  return (
    <CustomEditor
      label={label}
      placeholder=""
      value={options?.html ?? ''}
      onChange={(value) => setOption({ name: 'html', value })}
    />
  )
}
