/*
 * Hands the result of the editor settings query to `Code` as it stands, without a loading branch.
 */
import { useEditorSettings } from '~/graphql/hooks/settings/query/useEditorSettings'
import { Code } from '../Code'
import { Section } from '../Section'

export function EditorSettingsSection() {
  const { data } = useEditorSettings()
  return (
    <Section title="Editor settings">
      <Code value={data} />
    </Section>
  )
}
