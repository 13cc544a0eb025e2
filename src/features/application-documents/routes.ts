import type { RouteEntry } from '@/kit/navigation/RouteEntry';

export const applicationDocumentsRoutes = [] satisfies RouteEntry[];
