export interface Plugin {
  id: number
  type: string
  label: string
  typeSpecificProps: Record<string, unknown>
  [field: string]: unknown
}

export const createPlugins = (): Plugin[] => []
