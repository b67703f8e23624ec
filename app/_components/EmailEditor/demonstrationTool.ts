import { mailDesigner } from '~/config/mailDesigner'
import type { DesignerLibrary } from './mailDesigner'

/** Shows how a tool of one's own is written. The designer loads this script, no page of the client does. */
const designer = (window as unknown as Record<string, DesignerLibrary>)[mailDesigner.globalName]!

const defaultValue = '#FF0000'
const colorPicker = (label: string) => ({ label, widget: 'color_picker', defaultValue })

const render = ({ textColor = defaultValue, backgroundColor = defaultValue }: Record<string, string>) =>
  `<div style="color: ${textColor}; background-color: ${backgroundColor};">I am a custom tool.</div>`

designer.registerTool({
  name: 'my_tool',
  label: 'My Tool',
  icon: 'fa-smile',
  displayModes: ['web', 'email'],
  options: {
    colors: {
      title: 'Colors',
      position: 1,
      options: { textColor: colorPicker('Text Color'), backgroundColor: colorPicker('Background Color') },
    },
  },
  renderer: {
    Viewer: designer.createViewer({ render }),
    exporters: { web: render, email: render },
    head: { css: () => '', js: () => '' },
  },
  validator: () => [],
})
