/**
 * Imported by the bundle entry before everything else, so that no line of the start is lost. What
 * the logger needs for its files and its upload loads with the first line and the first upload.
 */
import { takeOverConsole } from './takeOverConsole';

takeOverConsole();
