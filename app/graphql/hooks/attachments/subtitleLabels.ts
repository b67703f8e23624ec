/** Track files are named after their film and their label: "harbour-de.vtt". Other names have no label. */
const labelRegex = /-(!?\w+).vtt/

export const readLabel = (track: string) => labelRegex.exec(track)?.[1]

/** What a track is shown as. */
export const nameOf = (track: string) => readLabel(track) ?? track

/** Labels hold nothing but letters and digits. */
export const cleanLabel = (text: string) => text.replace(/[^a-z\d]/gi, '')
