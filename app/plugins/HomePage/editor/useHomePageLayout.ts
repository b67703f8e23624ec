import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import type { HomePageComponent, HomePageLayout } from '../HomePageLayout'

type Components = HomePageComponent[]
type Props = HomePageComponent['props']

/** The page that is being composed. Components are changed by their ids: an upload may end after they were sorted. */
export function useHomePageLayout() {
  const { form, options, setOption } = usePluginSettings()!
  const { isNewDesign = false, background, content }: HomePageLayout = options
  const changeContent = (change: (before: Components) => Components, write = form.change) =>
    write(({ options }) => ({ options: { ...options, content: change(options.content ?? []) } }))
  const changeProps = (id: string, change: (before: Props) => Props, write = form.change) =>
    changeContent(
      (components) => components.map((each) => (each.id === id ? { ...each, props: change(each.props ?? {}) } : each)),
      write,
    )
  return { isNewDesign, background, content: content ?? [], setOption, changeContent, changeProps }
}
