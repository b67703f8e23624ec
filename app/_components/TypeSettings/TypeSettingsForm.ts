import type { ChangeEvent, ReactNode } from 'react'

/** What a directory or a sign-in server is set up with. Each type has keys of its own, and the server may add others. */
// biome-ignore lint/suspicious/noExplicitAny: the form of a type knows its keys
export type TypeSettings = Record<string, any>

/** What the form of a type gets. */
export interface TypeSettingsFormProps {
  state: TypeSettings
  /** Changes these keys; those without a value go. */
  setState: (changes: TypeSettings) => void
  /** For text fields, which are named after their key. */
  onInputChange: (event: ChangeEvent<HTMLInputElement>) => void
}

/** A text field over one key. */
export const textField = ({ state, onInputChange }: TypeSettingsFormProps, name: string, label: string) => ({
  name,
  label,
  value: String(state[name] ?? ''),
  onChange: onInputChange,
})

/** A box over one key. */
export const tickBox = ({ state, setState }: TypeSettingsFormProps, name: string, label: ReactNode) => ({
  name,
  label,
  inlineLabel: true,
  checked: !!state[name],
  onChange: (_: unknown, isTicked: boolean) => setState({ [name]: isTicked }),
})
