import type { IconDefinition } from 'kits/icons/iconIndex'

/** A glyph as the component takes it. */
export const glyph = ({ icon: [width, height, , , path] }: IconDefinition) =>
  `<svg viewBox="0 0 ${width} ${height}" aria-hidden="true"><path d="${path}"/></svg>`
