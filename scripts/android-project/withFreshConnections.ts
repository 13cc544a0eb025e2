import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withMainApplication } from 'expo/config-plugins';

/**
 * All requests share one connection, and the network client goes on using one that has died in a dead
 * spot for as long as any call is under way on it. So a call that runs out of time gives later ones new
 * connections, and each that fails has idle ones dropped. What is under way stays as it is.
 */
export function withFreshConnections(config: ExpoConfig): ExpoConfig {
  return withMainApplication(config, (change) => {
    change.modResults.contents = dropDeadConnections(change.modResults.contents);
    return change;
  });
}

const START_OF_REACT_NATIVE = /^ {4}loadReactNative\(this\)\n/m;

const CLIENT = `    OkHttpClientProvider.setOkHttpClientFactory {
      val connections = ConnectionPool()
      // With a context, all clients would write into the same cache folder. With a ping interval, the
      // client would give up a payment that waits in a dead spot, and send it a second time.
      OkHttpClientProvider.createClientBuilder()
        .connectionPool(connections)
        .eventListener(object : EventListener() {
          override fun callFailed(call: Call, ioe: IOException) = connections.evictAll()
        })
        // Pictures have no time-out of their own, and one that hangs would keep all later ones with it.
        .readTimeout(1, TimeUnit.MINUTES)
        .build()
        // Otherwise a payment waits behind the many requests of a sign-in, of which five go at a time.
        .apply { dispatcher.maxRequestsPerHost = dispatcher.maxRequests }
    }
    // React Native asks this for each of its requests. Pictures keep the connections from above.
    val latestConnections = AtomicReference(ConnectionPool())
    NetworkingModule.setCustomClientBuilder { client ->
      val connections = latestConnections.get()
      client
        .readTimeout(0, TimeUnit.MINUTES)
        .connectionPool(connections)
        .eventListener(object : EventListener() {
          override fun callFailed(call: Call, ioe: IOException) {
            if (ioe is InterruptedIOException) {
              latestConnections.compareAndSet(connections, ConnectionPool())
            }
            connections.evictAll()
          }
        })
    }
`;

function dropDeadConnections(application: string): string {
  if (application.includes('setOkHttpClientFactory')) return application;
  if (!START_OF_REACT_NATIVE.test(application)) {
    throw new Error(
      'The template of MainApplication has changed: dead connections would stay in use',
    );
  }
  return AndroidConfig.CodeMod.addImports(
    application.replace(START_OF_REACT_NATIVE, (start) => CLIENT + start),
    [
      'com.facebook.react.modules.network.NetworkingModule',
      'com.facebook.react.modules.network.OkHttpClientProvider',
      'java.io.IOException',
      'java.io.InterruptedIOException',
      'java.util.concurrent.TimeUnit',
      'java.util.concurrent.atomic.AtomicReference',
      'okhttp3.Call',
      'okhttp3.ConnectionPool',
      'okhttp3.EventListener',
    ],
    false,
  );
}
