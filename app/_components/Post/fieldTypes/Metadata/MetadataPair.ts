export interface MetadataPair {
  id: string
  name: string
  value: string
}

/** A new list begins with a pair that nobody may have touched. */
export const isFilled = ({ name, value }: MetadataPair) => !!`${name ?? ''}${value ?? ''}`.trim()
