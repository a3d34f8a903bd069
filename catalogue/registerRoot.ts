/*
 * Starts the catalogue as a root component of its own.
 */
import { registerRootComponent } from 'expo'
import { Catalogue } from './Catalogue'

registerRootComponent(Catalogue)
