/** The position of each tab of the profile, by its hash in addresses. Members have them in bookmarks. */
export const locationHash: Record<string, number> = {
  '#homefeed': 1,
  '#notifications': 2,
  '#subscriptions': 3,
  '#settings': 4,
  '#mobile': 5,
}
