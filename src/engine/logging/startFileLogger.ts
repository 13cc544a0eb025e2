/**
 * Imported by the bundle entry before everything else, so that no line of the start is lost. The
 * client and the store, which the logger needs for its upload, come up before it takes the console.
 */
import './fileLogger';
import { takeOverConsole } from './takeOverConsole';

takeOverConsole();
