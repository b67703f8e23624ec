import { useState } from 'react'
import { oneAtATime } from './oneAtATime'

/** The same for an element, as long as it stands. */
export const useOneAtATime = () => useState(oneAtATime)[0]
