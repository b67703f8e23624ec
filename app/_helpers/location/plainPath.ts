/**
 * A path without the names that links may tell behind ids, as in "/rooms/12-general/posts/345-agenda": where the member is
 * gets compared by it.
 */
export const plainPath = (path: string) => path.replace(/(\/(?:rooms|posts|members|archived)\/\d+)-[^/?#]*/g, '$1')
