/** The second click of a double click hits the layer that the first one opened: it must not close it again. */
export const isRepeatedClick = (event: object) => 'detail' in event && Number(event.detail) > 1
