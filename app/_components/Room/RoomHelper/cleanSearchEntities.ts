/** The entities whose ids are not among these. */
export const cleanSearchEntities = <Entity extends { id: string }>(entities: Entity[], ids: string[]) =>
  entities.filter(({ id }) => !ids.includes(id))
