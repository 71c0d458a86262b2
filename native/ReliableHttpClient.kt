package com.yaocen.mall

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.IOException
import java.net.Inet6Address
import java.net.ProtocolException
import java.net.Socket
import java.net.SocketTimeoutException
import java.util.concurrent.TimeUnit
import okhttp3.Dispatcher
import okhttp3.Dns
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.Protocol
import okhttp3.internal.http2.ConnectionShutdownException
import okhttp3.internal.http2.ErrorCode
import okhttp3.internal.http2.StreamResetException

/**
 * The HTTP client for all requests from JavaScript. It never sends a write twice, and never returns a partial
 * response as a success. It has no cache, because responses would be stored unencrypted.
 */
object ReliableHttpClient : OkHttpClientFactory {
  /** The header that JavaScript sets on each write, because some GETs write too. The server never sees it. */
  private const val WRITES = "x-writes"

  override fun createNewNetworkModuleClient(): OkHttpClient =
    OkHttpClientProvider.createClientBuilder()
      // React Native sets no timeouts, so a request to a dead server would never end.
      .connectTimeout(10, TimeUnit.SECONDS)
      // JavaScript gives up on a write after the same time.
      .readTimeout(60, TimeUnit.SECONDS)
      // Detects a dead connection early enough to repeat its reads before JavaScript gives up on them after 30 seconds.
      .pingInterval(12, TimeUnit.SECONDS)
      // With the default of 5, a payment would have to wait for five slow reads.
      .dispatcher(Dispatcher().apply { maxRequestsPerHost = 20 })
      .dns(ipv4First)
      .addInterceptor(completeResponses)
      .addInterceptor(trackWrites)
      .addNetworkInterceptor(sendWritesOnce)
      .build()

  /**
   * Tries IPv4 addresses first. OkHttp tries one IP address after another, so on a network with broken IPv6 the first
   * requests would lose 10 seconds.
   */
  private val ipv4First = object : Dns {
    override fun lookup(hostname: String) = Dns.SYSTEM.lookup(hostname).sortedBy { it is Inet6Address }
  }

  /**
   * Waits for the complete response. Otherwise, if the connection breaks, Expo returns a partial one as a success. Images
   * are passed on while they load.
   */
  private val completeResponses = Interceptor { chain ->
    val response = chain.proceed(chain.request())
    val body = response.body
    if (body?.contentType()?.type != "image") body?.source()?.request(Long.MAX_VALUE)
    response
  }

  /** The tag of a write. It records whether the server may have received it. */
  private class Write(var isSent: Boolean = false)

  /** Marks the error message of a write that the server never received, because the user can safely repeat it. */
  private val trackWrites = Interceptor { chain ->
    val request = chain.request()
    if (request.method == "GET" && request.header(WRITES) == null) return@Interceptor chain.proceed(request)
    val write = Write()
    try {
      chain.proceed(request.newBuilder().removeHeader(WRITES).tag(Write::class.java, write).build())
    } catch (failure: IOException) {
      throw if (write.isSent) failure else IOException("Not sent: ${failure.message}", failure)
    }
  }

  /**
   * Prevents OkHttp from repeating a write. It repeats requests if the connection breaks before the response, but not
   * after a [ProtocolException].
   */
  private val sendWritesOnce = Interceptor { chain ->
    val request = chain.request()
    val write = request.tag(Write::class.java) ?: return@Interceptor chain.proceed(request)
    val connection = chain.connection()!!
    // Pings queue behind this buffer. With the default size, a photo on a slow uplink would delay them until they fail.
    connection.socket().sendBufferSize = 64 * 1024
    val isClosed = connection.protocol() != Protocol.HTTP_2 && isClosed(connection.socket())
    try {
      val response = chain.proceed(request)
      write.isSent = true
      // With this header, OkHttp doesn't repeat the request after a 408 or 503.
      response.newBuilder().header("Retry-After", "1").build()
    } catch (failure: IOException) {
      if (isClosed || isRefused(failure)) throw failure
      write.isSent = true
      throw ProtocolException(failure.message).initCause(failure)
    }
  }

  /** Whether the server has reported that it didn't process the request, for example because it is restarting. */
  private fun isRefused(failure: IOException) =
    failure is ConnectionShutdownException ||
      (failure is StreamResetException && failure.errorCode == ErrorCode.REFUSED_STREAM)

  /**
   * Whether the server has closed a connection that is kept open for the next request. OkHttp itself checks this only
   * after 10 idle seconds.
   */
  private fun isClosed(socket: Socket): Boolean {
    val timeout = socket.soTimeout
    socket.soTimeout = 1
    try {
      socket.getInputStream().read()
    } catch (_: SocketTimeoutException) {
      socket.soTimeout = timeout
      return false
    } catch (_: IOException) {
      // The server has reset the connection.
    }
    socket.close()
    return true
  }
}
