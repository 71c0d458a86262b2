package com.yaocen.mall

import java.io.IOException
import java.net.InetAddress
import java.util.concurrent.CompletableFuture
import java.util.concurrent.Future
import java.util.concurrent.TimeUnit.SECONDS
import okhttp3.Call
import okhttp3.Callback
import okhttp3.Protocol
import okhttp3.Protocol.HTTP_1_1
import okhttp3.Protocol.HTTP_2
import okhttp3.Request
import okhttp3.RequestBody.Companion.toRequestBody
import okhttp3.Response
import okhttp3.mockwebserver.Dispatcher
import okhttp3.mockwebserver.MockResponse
import okhttp3.mockwebserver.MockWebServer
import okhttp3.mockwebserver.RecordedRequest
import okhttp3.mockwebserver.SocketPolicy
import okhttp3.mockwebserver.SocketPolicy.DISCONNECT_AFTER_REQUEST
import okhttp3.mockwebserver.SocketPolicy.DISCONNECT_AT_END
import okhttp3.mockwebserver.SocketPolicy.DISCONNECT_AT_START
import okhttp3.mockwebserver.SocketPolicy.DISCONNECT_DURING_RESPONSE_BODY
import okhttp3.mockwebserver.SocketPolicy.DO_NOT_READ_REQUEST_BODY
import okhttp3.mockwebserver.SocketPolicy.KEEP_OPEN
import okhttp3.mockwebserver.SocketPolicy.NO_RESPONSE
import okhttp3.mockwebserver.SocketPolicy.RESET_STREAM_AT_START
import okhttp3.tls.HandshakeCertificates
import okhttp3.tls.HeldCertificate
import org.junit.jupiter.api.Assertions.assertEquals
import org.junit.jupiter.api.Assertions.assertNull
import org.junit.jupiter.api.DynamicTest.dynamicTest
import org.junit.jupiter.api.Test
import org.junit.jupiter.api.TestFactory
import org.junit.jupiter.api.assertAll

private const val LOST = "the server may have received it"
private const val NOT_SENT = "the server never received it"

private val read = Request.Builder()
private val writingGet = Request.Builder().header("x-writes", "1")
private val post = Request.Builder().post("a=1".toRequestBody())

private fun response(body: String = "done", policy: SocketPolicy = KEEP_OPEN) =
  MockResponse().setBody(body).setSocketPolicy(policy)

private val noResponse = response(policy = DISCONNECT_AFTER_REQUEST)
private val halfResponse = response(policy = DISCONNECT_DURING_RESPONSE_BODY)
private val refused = response(policy = RESET_STREAM_AT_START).setHttp2ErrorCode(7)
private val failed = response(policy = RESET_STREAM_AT_START).setHttp2ErrorCode(2)
private val resetAfterResponse = response(policy = DO_NOT_READ_REQUEST_BODY).setHttp2ErrorCode(0)
private val redirectToDeadServer = response().setResponseCode(302).setHeader("Location", "https://localhost:1")

private val certificate = HeldCertificate.Builder().addSubjectAlternativeName("localhost").build()
private val certificates =
  HandshakeCertificates.Builder().heldCertificate(certificate).addTrustedCertificate(certificate.certificate).build()

private fun serve(protocol: Protocol, vararg responses: MockResponse) =
  MockWebServer().apply {
    useHttps(certificates.sslSocketFactory(), false)
    protocols = setOf(protocol, HTTP_1_1).toList()
    responses.forEach(::enqueue)
    start(InetAddress.getByName("127.0.0.1"), 0)
  }

/** Unlike the library's own `close`, this doesn't fail if the server's threads end late on a busy machine. */
private fun MockWebServer.use(run: (MockWebServer) -> Unit) =
  try {
    run(this)
  } finally {
    runCatching { shutdown() }
  }

/** Adds the name of the test to its error message, because Maven doesn't print it. */
private fun test(name: String, run: () -> Unit) = dynamicTest(name) { assertAll(name, run) }

class ReliableHttpClientTest {
  private val client =
    ReliableHttpClient.createNewNetworkModuleClient()
      .newBuilder()
      .sslSocketFactory(certificates.sslSocketFactory(), certificates.trustManager)
      .build()

  private fun start(request: Request.Builder, server: MockWebServer): Future<String> {
    val outcome = CompletableFuture<String>()
    client.newCall(request.url(server.url("/")).build()).enqueue(object : Callback {
      override fun onResponse(call: Call, response: Response) {
        outcome.complete(response.use { "${it.code} ${it.body?.string()}" })
      }

      override fun onFailure(call: Call, e: IOException) {
        outcome.complete(if (e.message.orEmpty().startsWith("Not sent")) NOT_SENT else LOST)
      }
    })
    return outcome
  }

  private fun send(request: Request.Builder, server: MockWebServer) = start(request, server).get(60, SECONDS)

  private class Case(
    val name: String,
    val request: Request.Builder,
    val response: MockResponse,
    val outcome: String,
    val timesSent: Int = 1,
    val protocols: List<Protocol> = listOf(HTTP_1_1, HTTP_2),
  )

  @TestFactory
  fun `sends a write once`() =
    listOf(
      Case("a POST without a response", post, noResponse, LOST),
      Case("a GET that writes, without a response", writingGet, noResponse, LOST),
      Case("a GET that reads, without a response", read, noResponse, "200 second", timesSent = 2),
      Case("a partial response", post, halfResponse, LOST),
      Case("a redirect to a dead server", post, redirectToDeadServer, LOST),
      Case("status 408", post, response().setResponseCode(408), "408 done"),
      Case("status 503", post, response().setResponseCode(503).setHeader("Retry-After", 0), "503 done"),
      Case("a refused stream", post, refused, "200 second", timesSent = 2, listOf(HTTP_2)),
      Case("a failed stream", post, failed, LOST, protocols = listOf(HTTP_2)),
      Case("a stream reset after the response", post, resetAfterResponse, "200 done", protocols = listOf(HTTP_2)),
    ).flatMap { case ->
      case.protocols.map { protocol ->
        test("${case.name}, $protocol") {
          serve(protocol, response(), case.response, response("second")).use { server ->
            send(read, server)
            assertEquals(case.outcome, send(case.request, server))
            assertEquals(1 + case.timesSent, server.requestCount)
            repeat(server.requestCount) { assertNull(server.takeRequest().getHeader("x-writes")) }
          }
        }
      }
    }

  @TestFactory
  fun `sends a write on a new connection if the server has closed the last one`() =
    listOf(HTTP_1_1, HTTP_2).map { protocol ->
      test("$protocol") {
        serve(protocol, response(policy = DISCONNECT_AT_END), response("second")).use { server ->
          send(read, server)
          Thread.sleep(100)
          assertEquals("200 second", send(post, server))
        }
      }
    }

  @TestFactory
  fun `reports a write that the server never received`() =
    listOf(
      "a server that has gone" to serve(HTTP_1_1, response()).apply { send(read, this); shutdown() },
      "a failed TLS handshake" to serve(HTTP_2, response(policy = DISCONNECT_AT_START)),
      "a refused stream" to serve(HTTP_2, refused, refused),
    ).map { (name, server) -> test(name) { server.use { assertEquals(NOT_SENT, send(post, it)) } } }

  @TestFactory
  fun `returns a partial response only for images`() =
    listOf("application/json" to LOST, "image/png" to "200").map { (type, outcome) ->
      test(type) {
        serve(HTTP_2, halfResponse.clone().setHeader("Content-Type", type)).use { server ->
          val call = client.newCall(read.url(server.url("/")).build())
          assertEquals(outcome, runCatching { call.execute().use { "${it.code}" } }.getOrDefault(LOST))
        }
      }
    }

  @Test
  fun `a write doesn't wait for slow reads`() {
    val server = serve(HTTP_2)
    server.dispatcher = object : Dispatcher() {
      override fun dispatch(request: RecordedRequest) =
        response(policy = if (request.method == "GET") NO_RESPONSE else KEEP_OPEN)
    }
    server.use {
      repeat(10) { start(read, server) }
      assertEquals("200 done", send(post, server))
    }
  }
}
