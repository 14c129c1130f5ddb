namespace Segno.Engine;

/// <summary>Web requests: HTTPS with certificate check (plain HTTP only to this machine), a time-out, the answer on the main loop and never inside the call.</summary>
public static class Web
{
    public static WebRequest Get(string address, Action<WebAnswer> done, float timeOutSeconds = 10) => throw new NotImplementedException();
    public static WebRequest Post(string address, byte[] body, string contentType, Action<WebAnswer> done, float timeOutSeconds = 10) => throw new NotImplementedException();

    /// <summary>Writes the answer's body to a file, whole or not at all.</summary>
    public static WebRequest Download(string address, string file, Action<WebAnswer> done, float timeOutSeconds = 10) => throw new NotImplementedException();
}

/// <summary>A request under way.</summary>
public sealed class WebRequest : IWait
{
    public bool IsDone => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();
    bool IWait.IsOver => IsDone;
}

/// <summary>What came back: an error, or a status and a body.</summary>
public sealed record WebAnswer(int Status, byte[] Body, string? Error)
{
    public bool IsGood => Error is null && Status is >= 200 and < 300;
    public string Text => System.Text.Encoding.UTF8.GetString(Body);
}
