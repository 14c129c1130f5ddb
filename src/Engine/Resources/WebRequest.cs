namespace Segno.Engine;

public sealed class WebRequest : IWait
{
    private const float MaxTimeout = 60;
    private const string TimeRanOut = "The time ran out";

    // HTTPS requests never follow a redirect to plain HTTP. Requests to this machine use their own client without redirects and proxy, so that they
    // never leave the machine.
    private static readonly HttpClient Secure = new(new SocketsHttpHandler()) { Timeout = Timeout.InfiniteTimeSpan };
    private static readonly HttpClient Local = new(new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = false })
    {
        Timeout = Timeout.InfiniteTimeSpan
    };

    private readonly CancellationTokenSource ending = new();
    private readonly TimeSpan timeout;
    private readonly long largest;
    private readonly Action<WebAnswer> done;
    private volatile float progress;
    private bool isCancelled;

    internal WebRequest(HttpRequestMessage message, string address, string? file, Action<WebAnswer> done, float timeOutSeconds, long largest)
    {
        this.done = done;
        this.largest = largest;
        timeout = TimeSpan.FromSeconds(Math.Clamp(timeOutSeconds, 0, MaxTimeout));
        var work = Task.Run(() => Ask(message, address, file));
        Background.Await(work, () => Finish(work.Result));
    }

    public bool IsDone { get; private set; }

    /// <summary>
    /// The received part of the answer, from 0 to 1. If the length of the answer is unknown, the value is 0 until the end. After the end, it is always 1.
    /// </summary>
    public float Progress => IsDone ? 1 : progress;

    bool IWait.IsOver => IsDone;

    /// <summary>Cancels the request, so that its callback is not called any more.</summary>
    public void Cancel()
    {
        IsDone = isCancelled = true;
        ending.Cancel();
    }

    private void Finish(WebAnswer answer)
    {
        if (isCancelled) return;
        IsDone = true;
        done(answer);
    }

    private async Task<WebAnswer> Ask(HttpRequestMessage message, string address, string? file)
    {
        try
        {
            if (!Uri.TryCreate(address, UriKind.Absolute, out var uri)) return Failed("No address");
            if (uri.Scheme != Uri.UriSchemeHttps && !(uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback)) return Failed("The address is not secure");
            message.RequestUri = uri;
            ending.CancelAfter(timeout);
            using var answer = await (uri.IsLoopback ? Local : Secure).SendAsync(message, HttpCompletionOption.ResponseHeadersRead, ending.Token);
            var body = await ReadBody(answer.Content);
            var status = (int)answer.StatusCode;
            if (file is not null && answer.IsSuccessStatusCode) SafeFile.Write(file, body);
            return new(status, body, null);
        }
        catch (OperationCanceledException)
        {
            return Failed(TimeRanOut);
        }
        catch (HttpRequestException exception)
        {
            // Report only the kind of the error. The message of the exception can contain the server's name, which must not appear in the log.
            return Failed($"{exception.HttpRequestError}");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return Failed(exception.Message);
        }
    }

    private async Task<byte[]> ReadBody(HttpContent content)
    {
        var length = content.Headers.ContentLength ?? 0;
        if (length > largest) throw new IOException("The answer is too long");
        await using var stream = await content.ReadAsStreamAsync(ending.Token);
        var body = new MemoryStream((int)length);
        var piece = new byte[64 << 10];
        while (true)
        {
            ending.CancelAfter(timeout);
            var count = await stream.ReadAsync(piece, ending.Token);
            if (count == 0) return body.ToArray();
            body.Write(piece, 0, count);
            if (body.Length > largest) throw new IOException("The answer is too long");
            if (length > 0) progress = (float)body.Length / length;
        }
    }

    private static WebAnswer Failed(string error) => new(0, [], error);
}
