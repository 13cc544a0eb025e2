export { Box as View, type BoxProps as ViewProps } from './Box';
