namespace Segno.Game;

/// <summary>Asks once a run whether the player is where Europe's rules on personal data hold.</summary>
public static class GdprRegionCheck
{
    private const string Mark = "is_request_in_eea_or_unknown\":";

    /// <summary>The answer has come.</summary>
    public static Signal Answered = new();

    /// <summary>The service that the settings name has neither answered nor reached its time-out. The first call asks the service.</summary>
    internal static bool IsAwaited => Question.Instance.IsAwaited;

    /// <summary>Whatever is no clear no counts as yes, but without an answer, and until it comes, the rules are not enforced.</summary>
    public static bool IsInEeaOrUnknown => Question.Instance.IsInEeaOrUnknown;

    private static bool Read(string text)
    {
        var place = text.IndexOf(Mark, StringComparison.Ordinal);
        return place < 0 || !text.AsSpan(place + Mark.Length).TrimStart().StartsWith("false", StringComparison.Ordinal);
    }

    private sealed class Question : Singleton<Question>
    {
        // Seconds.
        private const float TimeOut = 10;

        private WebRequest? request;
        private double waitEnd;

        public bool IsInEeaOrUnknown { get; private set; }
        public bool IsAwaited => request is { IsDone: false } && Clock.RealTime < waitEnd;

        protected override void Created()
        {
            var address = PluginManager.GetLocalParameter("consentRegionUrl");
            if (address.Length == 0) return;
            request = Web.Get(address, Take, TimeOut, XmlLoader.LargestDocument);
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
