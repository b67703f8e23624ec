import { Status } from './parts'
import type { SectionProps } from './SectionProps'

/** The footer of trainings, policies and tickets. */
export const StatusText = ({ status }: SectionProps) => status && <Status>{status}</Status>
