/** What the advanced search finds: the fields of a listed post, member or room, depending on its kind. */
export interface ListedResult {
  id: number
  typeSpecificProps?: { listItemType?: string; [name: string]: unknown } | null
}

/** Posts needn't name their kind. */
export const getListItemType = ({ typeSpecificProps }: ListedResult) => typeSpecificProps?.listItemType ?? 'post'
