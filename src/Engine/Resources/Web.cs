using System.Net.Http.Headers;

namespace Segno.Engine;

/// <summary>Web requests: HTTPS with certificate check (plain HTTP only to this machine), a
/// time-out, the answer on the main loop and never inside the call.</summary>
public static class Web
{
    /// <summary>Bytes of an answer to a question that does not say how many it wants.</summary>
    private const long UsualLargest = 32 << 20;

    /// <param name="timeOutSeconds">Longest time without any data.</param>
    /// <param name="largest">Bytes behind which an answer is given up.</param>
    public static WebRequest Get(string address, Action<WebAnswer> done, float timeOutSeconds = 10, long largest = UsualLargest) =>
        new(new(HttpMethod.Get, (string?)null), address, null, done, timeOutSeconds, largest);

    /// <inheritdoc cref="Get"/>
    public static WebRequest Post(string address, byte[] body, string contentType, Action<WebAnswer> done, float timeOutSeconds = 10)
    {
        var content = new ByteArrayContent(body);
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        return new(new(HttpMethod.Post, (string?)null) { Content = content }, address, null, done, timeOutSeconds, UsualLargest);
    }

    /// <summary>Writes the answer's body to a file, whole or not at all.</summary>
    /// <inheritdoc cref="Get"/>
    public static WebRequest Download(string address, string file, Action<WebAnswer> done, float timeOutSeconds = 10) =>
        new(new(HttpMethod.Get, (string?)null), address, file, done, timeOutSeconds, UsualLargest);
}

/// <summary>The answer to a request: an error, or a status and a body.</summary>
public sealed record WebAnswer(int Status, byte[] Body, string? Error)
{
    public bool IsGood => Error is null && Status is >= 200 and < 300;
    public string Text => System.Text.Encoding.UTF8.GetString(Body);
}
