/** Whether an address is that of a video that can be shown in the text. */
export const isVideo = (_url: string) => false

/** The player of a video's address; nothing for any other. */
export const VideoEmbed = (_: { url: string }) => null
