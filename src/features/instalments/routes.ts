/*
 * Declares the instalment screens twice over: as types, so that navigation checks their names and
 * parameters, and as a list of entries with component and title. A screen's name has to be the
 * same in both.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { Partivo } from './screens/Partivo';
import { PartivoPage, type PartivoPageParams } from './screens/PartivoPage/PartivoPage';
import { PartivoRecordDetail, type PartivoRecordDetailParams } from './screens/PartivoRecordDetail';
import { PartivoRecordList } from './screens/PartivoRecordList';
import { PartivoSingleBill } from './screens/PartivoSingleBill';

/**
 * Merges into React Navigation's global parameter list, which types the navigation calls of the
 * whole application.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** All of them are about the selected card. */
      Partivo: undefined;
      /**
       * May be opened without parameters, unlike the record's detail, which requires them.
       */
      PartivoPage: PartivoPageParams | undefined;
      PartivoSingleBill: undefined;
      PartivoRecordList: undefined;
      PartivoRecordDetail: PartivoRecordDetailParams;
    }
  }
}

/**
 * `satisfies` checks the entries against RouteEntry yet keeps their own narrower type for whoever
 * uses the list.
 */
export const instalmentRouteList = [
  { routeName: 'Partivo', getComponent: () => Partivo, title: 'Partivo_apply_title' },
  { routeName: 'PartivoPage', getComponent: () => PartivoPage, title: 'Partivo_page_title' },
  {
    routeName: 'PartivoSingleBill',
    getComponent: () => PartivoSingleBill,
    title: 'Partivo_Single_title',
  },
  {
    routeName: 'PartivoRecordList',
    getComponent: () => PartivoRecordList,
    title: 'Partivo_record_list_title',
  },
  {
    routeName: 'PartivoRecordDetail',
    getComponent: () => PartivoRecordDetail,
    linkParams: ['orderId'],
    title: 'Partivo_record_detail_title',
  },
] satisfies RouteEntry[];
