using System.Net.Http.Headers;

namespace Segno.Engine;

/// <summary>
/// Sends web requests. Only requests to this machine can use plain HTTP; all others need HTTPS. The answer arrives in the main loop, never inside the
/// call that started the request.
/// </summary>
public static class Web
{
    /// <summary>The default limit for the size of an answer in bytes.</summary>
    private const long DefaultLargest = 32 << 20;

    /// <param name="timeOutSeconds">The largest number of seconds without any data, at most 60.</param>
    /// <param name="largest">The largest size of an answer in bytes. A longer answer counts as an error.</param>
    public static WebRequest Get(string address, Action<WebAnswer> done, float timeOutSeconds = 10, long largest = DefaultLargest) =>
        new(new(HttpMethod.Get, (string?)null), address, null, done, timeOutSeconds, largest);

    /// <inheritdoc cref="Get"/>
    public static WebRequest Post(string address, byte[] body, string contentType, Action<WebAnswer> done, float timeOutSeconds = 10)
    {
        var content = new ByteArrayContent(body);
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        return new(new(HttpMethod.Post, (string?)null) { Content = content }, address, null, done, timeOutSeconds, DefaultLargest);
    }

    /// <summary>Downloads a file. If the download fails, no file is written.</summary>
    /// <inheritdoc cref="Get"/>
    public static WebRequest Download(string address, string file, Action<WebAnswer> done, float timeOutSeconds = 10) =>
        new(new(HttpMethod.Get, (string?)null), address, file, done, timeOutSeconds, DefaultLargest);
}

/// <summary>The answer to a request. If `Error` is not null, it tells what failed, and `Status` is 0.</summary>
public sealed record WebAnswer(int Status, byte[] Body, string? Error)
{
    public bool IsGood => Error is null && Status is >= 200 and < 300;
    public string Text => System.Text.Encoding.UTF8.GetString(Body);
}
