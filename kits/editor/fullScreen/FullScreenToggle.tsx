export interface FullScreenToggleProps {
  /** The toggle stands in the full-screen editor itself. */
  fullScreen?: boolean
  closeModal?: () => void
  /** What the full-screen editor is opened with; read when it opens. */
  editorProps: () => object
}

export const FullScreenToggle = (_: FullScreenToggleProps) => null
