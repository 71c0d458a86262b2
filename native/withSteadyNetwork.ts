import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';

const START = 'loadReactNative(this)';

/**
 * OkHttp sends a write once more when the line breaks before its answer, and React Native switches off what would tell it
 * of a dead line: all requests would go on waiting there.
 */
const CLIENT = `com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .pingInterval(10, java.util.concurrent.TimeUnit.SECONDS)
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body ?: return@addInterceptor chain.proceed(request)
          val once = object : okhttp3.RequestBody() {
            override fun contentType() = body.contentType()
            override fun contentLength() = body.contentLength()
            override fun isOneShot() = true
            override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
          }
          chain.proceed(request.newBuilder().method(request.method, once).build())
        }
        .build()
    }`;

const withSteadyNetwork: ConfigPlugin = (config) =>
  withMainApplication(config, (application) => {
    const { contents } = application.modResults;
    if (!contents.includes(START)) throw new Error('MainApplication loads no React Native');
    application.modResults.contents = contents.replace(START, `${START}\n    ${CLIENT}`);
    return application;
  });

export default withSteadyNetwork;
