import type { ButtonProps } from 'kits/buttons/buttonIndex'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

export interface FloatingAction {
  /** "save" can be pressed only while the bar is savable. */
  id: string
  label?: ReactNode
  icon?: IconDefinition
  onClick?: () => void
  extraButtonProps?: ButtonProps
  /** The action is left out on these paths. */
  hideOnPathnameMatch?: string[]
}

export interface FloatingActionSettings {
  /** The phrase that names the mode. */
  labelId?: string
  actions?: FloatingAction[]
}

interface FloatingActionState extends FloatingActionSettings {
  /** Replaces label and actions together. */
  setSettings: (settings: FloatingActionSettings) => void
  isActive: boolean
  setIsActive: (isActive: boolean) => void
  isSavable: boolean
  setIsSavable: (isSavable: boolean) => void
}

const Context = createContext<FloatingActionState | undefined>(undefined)

/** What the floating bar shows; nothing outside the signed-in frame. */
export const useFloatingActionIndicatorContext = () => useContext(Context)

export function FloatingActionIndicatorContextProvider({ children }: { children?: ReactNode }) {
  const [{ labelId, actions }, setSettings] = useState<FloatingActionSettings>({})
  const [isActive, setIsActive] = useState(false)
  const [isSavable, setIsSavable] = useState(true)
  const state = useMemo(
    () => ({ labelId, actions, setSettings, isActive, setIsActive, isSavable, setIsSavable }),
    [labelId, actions, isActive, isSavable],
  )
  return <Context value={state}>{children}</Context>
}
