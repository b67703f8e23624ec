/** What the client reads and rewrites of a design; the rest is the designer's own. */
export interface MailDesign {
  body?: { rows?: DesignRow[]; [field: string]: unknown }
  [field: string]: unknown
}
interface DesignRow {
  columns: { contents?: DesignBlock[]; [field: string]: unknown }[]
  [field: string]: unknown
}
interface DesignBlock {
  type?: string
  slug?: string
  values?: Record<string, unknown>
  [field: string]: unknown
}

export type DisplayMode = 'email' | 'web'

export interface MailExport {
  html: string
  design: MailDesign
}

/** Gets what was picked, and tells `done` how far the upload is, with the address at the end. */
export type ImageHandler = (
  file: { attachments: File[] },
  done: (state: { progress: number; url?: string }) => void,
) => unknown

export interface MailDesigner {
  loadDesign(design: MailDesign): void
  saveDesign(onDesign: (design: MailDesign) => void): void
  exportHtml(onExport: (result: MailExport) => void, options?: { mergeTags?: Record<string, string> }): void
  registerCallback(event: 'image', handler: ImageHandler): void
  /** `design:updated` comes after each change by hand. */
  addEventListener(event: 'editor:ready' | 'design:updated', listener: () => void): void
}

interface DesignerOptions {
  /** Of the element that the designer fills. */
  id: string
  projectId: string
  displayMode: DisplayMode
  tools: Record<string, object>
  /** Who asks. */
  source: { name: string; version: string }
}

type ToolValues = Record<string, string>

export interface DesignerTool {
  name: string
  label: string
  icon: string
  displayModes: DisplayMode[]
  /** Groups of what a designer can choose for a block. */
  options: Record<string, { title: string; position: number; options: Record<string, object> }>
  renderer: {
    Viewer: unknown
    exporters: Record<DisplayMode, (values: ToolValues) => string>
    head: Record<'css' | 'js', (values: ToolValues) => string>
  }
  /** The errors of a block. */
  validator: (values: ToolValues) => unknown[]
}

/** What the designer's script leaves in the page. */
export interface DesignerLibrary {
  createEditor(options: DesignerOptions): MailDesigner
  registerTool(tool: DesignerTool): void
  createViewer(viewer: { render: (values: ToolValues) => string }): unknown
}
