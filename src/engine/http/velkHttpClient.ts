import type { AxiosInstance } from 'axios';
import { createHTTPClient } from './createHTTPClient';

let instance: AxiosInstance | undefined;

const VELKHttp = {
  getInstance(): AxiosInstance {
    instance ??= createHTTPClient();
    return instance;
  },
};

/** The one client that talks to the app server. */
export const velkHttpClient = VELKHttp.getInstance();
