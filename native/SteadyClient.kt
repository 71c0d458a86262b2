package com.yaocen.mall

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.IOException
import java.net.ProtocolException
import java.net.Socket
import java.net.SocketTimeoutException
import java.util.concurrent.TimeUnit
import okhttp3.Dispatcher
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.Protocol
import okhttp3.internal.http2.ConnectionShutdownException
import okhttp3.internal.http2.ErrorCode
import okhttp3.internal.http2.StreamResetException

/** Sends all that the app's script asks for. Nothing that comes is kept on the disk, where it would lie in the clear. */
object SteadyClient : OkHttpClientFactory {
  /** Marks a GET that changes something. The server never sees it. */
  private const val WRITES = "x-writes"

  override fun createNewNetworkModuleClient(): OkHttpClient =
    OkHttpClientProvider.createClientBuilder()
      // Without these a server's dead address, and a line that died in silence, would hold up everything for good.
      .connectTimeout(10, TimeUnit.SECONDS)
      // As long as the script waits for what it writes. Five pictures that never end would hold up all others.
      .readTimeout(60, TimeUnit.SECONDS)
      // A line without an answer to one ping at the next is dead: within the 30 seconds that the script waits. With less
      // time, pictures would break off on a slow line, where the answer comes behind them.
      .pingInterval(15, TimeUnit.SECONDS)
      // The default is 5, so five slow reads would hold up a payment.
      .dispatcher(Dispatcher().apply { maxRequestsPerHost = 20 })
      .addInterceptor(wholeAnswers)
      .addNetworkInterceptor(writesOnce)
      .build()

  /** When the line breaks, the script would get what had come by then, as a success. Pictures may come bit by bit. */
  private val wholeAnswers = Interceptor { chain ->
    val response = chain.proceed(chain.request())
    val body = response.body
    if (body?.contentType()?.type != "image") body?.source()?.request(Long.MAX_VALUE)
    response
  }

  /** OkHttp sends again what got no answer, though the server may have done it, but never after a [ProtocolException]. */
  private val writesOnce = Interceptor { chain ->
    val request = chain.request()
    if (request.method == "GET" && request.header(WRITES) == null) return@Interceptor chain.proceed(request)
    val hasEnded = chain.connection()!!.run { protocol() != Protocol.HTTP_2 && hasEnded(socket()) }
    try {
      val response = chain.proceed(request.newBuilder().removeHeader(WRITES).build())
      // It also sends again what a gateway gave up, unless it is told to wait.
      response.newBuilder().header("Retry-After", "1").build()
    } catch (failure: IOException) {
      throw if (hasEnded || isRefused(failure)) failure else ProtocolException(failure.message).initCause(failure)
    }
  }

  /** Whether a server that says goodbye has left it undone: OkHttp may send it by another line. */
  private fun isRefused(failure: IOException) =
    failure is ConnectionShutdownException ||
      (failure is StreamResetException && failure.errorCode == ErrorCode.REFUSED_STREAM)

  /** Whether the server has closed a kept connection: nothing goes out by it, and OkHttp may take another. */
  private fun hasEnded(socket: Socket): Boolean {
    val patience = socket.soTimeout
    socket.soTimeout = 1
    try {
      socket.getInputStream().read()
    } catch (_: SocketTimeoutException) {
      socket.soTimeout = patience
      return false
    } catch (_: IOException) {
      // It was closed the hard way.
    }
    socket.close()
    return true
  }
}
