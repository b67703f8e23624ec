/** The map service, by somebody else. Without a key there are no maps, but for development, which draws a stand-in. */
export const mapService = { key: (import.meta.env.VITE_MAP_KEY as string | undefined) ?? '' }
