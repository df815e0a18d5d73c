import com.vendoro.app.createHttpClient
import java.io.IOException
import java.util.concurrent.TimeUnit
import okhttp3.MediaType.Companion.toMediaTypeOrNull
import okhttp3.OkHttpClient
import okhttp3.Protocol
import okhttp3.Request
import okhttp3.RequestBody.Companion.toRequestBody
import okhttp3.internal.http2.ErrorCode
import okhttp3.mockwebserver.MockResponse
import okhttp3.mockwebserver.MockWebServer
import okhttp3.mockwebserver.SocketPolicy

/** Sends requests through the phones' own HTTP client to a server on this machine. */

private val limits = mutableListOf<Int>()

/** Time runs a hundred times as fast here. */
private val client: OkHttpClient =
  createHttpClient()
    .newBuilder()
    .addInterceptor { chain ->
      limits += chain.readTimeoutMillis() / 1000
      chain.withReadTimeout(chain.readTimeoutMillis() / 100, TimeUnit.MILLISECONDS).proceed(chain.request())
    }
    .build()

private fun send(server: MockWebServer, by: OkHttpClient = client, change: Request.Builder.() -> Unit = {}): String =
  try {
    by.newCall(Request.Builder().url(server.url("/")).apply(change).build()).execute().use { "${it.code}" }
  } catch (error: IOException) {
    "failure"
  }

private fun expect(what: String, actual: Any, expected: Any) =
  check(actual == expected) { "$what: expected $expected, got $actual" }

/** How often a request arrives whose connection is lost before the answer, and what the app hears. */
private fun loseAnswer(type: String?, text: String = "{}"): Pair<Int, String> =
  MockWebServer().use { server ->
    server.enqueue(MockResponse())
    server.enqueue(MockResponse().setSocketPolicy(SocketPolicy.DISCONNECT_AFTER_REQUEST))
    server.enqueue(MockResponse())
    send(server)
    val outcome = send(server) { post(text.toByteArray().toRequestBody(type?.toMediaTypeOrNull())) }
    server.requestCount - 1 to outcome
  }

private fun sendRefused(): String =
  MockWebServer().use { server ->
    server.protocols = listOf(Protocol.H2_PRIOR_KNOWLEDGE)
    val refusal = MockResponse().setSocketPolicy(SocketPolicy.RESET_STREAM_AT_START)
    server.enqueue(refusal.setHttp2ErrorCode(ErrorCode.REFUSED_STREAM.httpCode))
    server.enqueue(MockResponse())
    send(server, client.newBuilder().protocols(server.protocols).build()) {
      post("{}".toByteArray().toRequestBody("application/json".toMediaTypeOrNull()))
    }
  }

private fun readLimit(change: Request.Builder.() -> Unit): Int =
  MockWebServer().use { server ->
    server.enqueue(MockResponse())
    send(server, change = change)
    limits.last()
  }

fun main() {
  expect("a purchase", loseAnswer("application/json; charset=UTF-8"), 1 to "failure")
  expect("renewed tokens", loseAnswer("application/x-www-form-urlencoded"), 1 to "failure")
  expect("a message by polling", loseAnswer("text/plain;charset=UTF-8"), 1 to "failure")
  expect("a command without a body", loseAnswer(null, ""), 1 to "failure")
  expect("a search", loseAnswer("application/x-ndjson"), 2 to "200")
  expect("a photo", loseAnswer("image/jpeg"), 2 to "200")

  expect("a purchase that the server refuses unread", sendRefused(), "200")

  expect("the limit of a request", readLimit {}, 28)
  expect("the limit of a file's part", readLimit { put(ByteArray(9).toRequestBody()) }, 120)
  expect("the limit of the chat's socket", readLimit { header("Upgrade", "websocket") }, 0)
  expect("the limit of the bundler", readLimit { header("Accept", "multipart/mixed") }, 0)

  MockWebServer().use { server ->
    server.enqueue(MockResponse().setSocketPolicy(SocketPolicy.NO_RESPONSE))
    server.enqueue(MockResponse())
    expect("a dead connection", send(server), "failure")
    expect("the next request", send(server), "200")
  }
  println("The phones' HTTP client keeps its promises.")
  kotlin.system.exitProcess(0)
}
