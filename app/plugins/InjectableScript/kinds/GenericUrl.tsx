import type { ScriptKindProps } from '../ScriptKindProps'

/** Any script, by its address. */
export const GenericUrl = ({ typeSpecificProps: { url, tagId }, children }: ScriptKindProps) =>
  children({ src: url || '', attributes: { id: tagId || '' } })
