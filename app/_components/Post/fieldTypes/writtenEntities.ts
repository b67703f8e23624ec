import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

/** How the choice of a picker is sent: as texts with "," between them, which hold ids but no names. */
export interface WrittenEntities {
  toText: (entity: SearchEntity) => string
  /** For a text whose name nobody knows. Nothing where the text names nothing. */
  fromText: (text: string) => SearchEntity | null | undefined
}

export const writeEntities = (entities: SearchEntity[], { toText }: WrittenEntities) => entities.map(toText).join(',')

/** What was sent as a choice again; the names come from entities that are `known`. */
export function readEntities(written: string, known: SearchEntity[], form: WrittenEntities) {
  const byText = new Map(known.map((entity) => [form.toText(entity), entity]))
  return written.split(',').flatMap((text) => (text && (byText.get(text) ?? form.fromText(text))) || [])
}
