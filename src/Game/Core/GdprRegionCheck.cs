namespace Segno.Game;

/// <summary>
/// Finds out whether European data protection rules apply to the player. Asks a web service once after each start, if the settings name one.
/// </summary>
public static class GdprRegionCheck
{
    private const string Mark = "is_request_in_eea_or_unknown\":";

    /// <summary>Raised when the web service has answered, or when the request has failed.</summary>
    public static Signal Answered = new();

    /// <summary>Whether the game still waits for the web service that knows the player's region. The waiting has a time limit.</summary>
    internal static bool IsAwaited => Question.Instance.IsAwaited;

    /// <summary>
    /// Whether European data protection rules apply to the player. True if the answer of the web service is unclear, false without an answer.
    /// </summary>
    public static bool IsInEeaOrUnknown => Question.Instance.IsInEeaOrUnknown;

    private static bool Read(string text)
    {
        var place = text.IndexOf(Mark, StringComparison.Ordinal);
        return place < 0 || !text.AsSpan(place + Mark.Length).TrimStart().StartsWith("false", StringComparison.Ordinal);
    }

    private sealed class Question : Singleton<Question>
    {
        // The maximum time to wait for the web service, in seconds.
        private const float TimeOut = 10;

        private WebRequest? request;
        private double waitEnd;

        public bool IsInEeaOrUnknown { get; private set; }
        public bool IsAwaited => request is { IsDone: false } && Clock.RealTime < waitEnd;

        protected override void Created()
        {
            var address = PluginManager.GetLocalParameter("consentRegionUrl");
            if (address.Length == 0) return;
            request = Web.Get(address, Take, TimeOut, XmlLoader.MaxDocument);
            waitEnd = Clock.RealTime + TimeOut;
        }

        private void Take(WebAnswer answer)
        {
            if (answer.IsGood) IsInEeaOrUnknown = Read(answer.Text);
            else Log.Info("The region is unknown: " + (answer.Error ?? $"Status {answer.Status}"));
            Answered.Raise();
        }
    }
}
