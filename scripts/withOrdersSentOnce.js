const {withMainApplication} = require('expo/config-plugins');

const {insertBefore} = require('./editNative');

const IMPORTS = `import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import okhttp3.Cache
import okhttp3.RequestBody
import okio.BufferedSink
`;

const SENT_ONCE = `/** The HTTP client doesn't send such a body again by itself. */
private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun isOneShot() = true
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}

`;

// The cache is React Native's own, which only one object may use.
const CLIENT = `    val cache = Cache(File(cacheDir, "http-cache"), 10L * 1024 * 1024)
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder().cache(cache).addInterceptor { chain ->
        val request = chain.request()
        val body = request.body?.takeIf { "/orders" in request.url.encodedPath }
        chain.proceed(if (body == null) request else request.newBuilder().method(request.method, SentOnce(body)).build())
      }.build()
    }
`;

/**
 * When a connection breaks before the response, Android's HTTP client sends the request again without telling the app. The
 * back end would make a second order, or charge twice. The app finds out itself what has become of the first one.
 */
const withOrdersSentOnce = config =>
  [
    ['import com.facebook.react.PackageList', IMPORTS],
    ['class MainApplication', SENT_ONCE],
    ['    loadReactNative(this)', CLIENT],
  ].reduce((edited, [place, text]) => withMainApplication(edited, insertBefore(place, text)), config);

module.exports = withOrdersSentOnce;
