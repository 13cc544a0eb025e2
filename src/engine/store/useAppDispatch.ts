/*
 * Binds the react-redux dispatch hook to the store's own dispatch type.
 */
import { useDispatch } from 'react-redux';
import type { AppDispatch } from './appStore';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
