/*
 * Makes the bare frame the root component that Expo mounts.
 */
import { registerRootComponent } from 'expo'
import { BareFrame } from './BareFrame'

registerRootComponent(BareFrame)
