namespace Segno.Game;

/// <summary>Asks once a run whether the player is where Europe's rules on personal data hold.</summary>
public static class GdprRegionCheck
{
    private const string Mark = "is_request_in_eea_or_unknown\":";

    /// <summary>The answer has come.</summary>
    public static Signal Answered = new();

    /// <summary>Whatever is no clear no counts as yes, but without an answer, and until it comes, the rules are not enforced.</summary>
    public static bool IsInEeaOrUnknown => Question.Instance.IsInEeaOrUnknown;

    private static bool Read(string text)
    {
        var place = text.IndexOf(Mark, StringComparison.Ordinal);
        return place < 0 || !text.AsSpan(place + Mark.Length).TrimStart().StartsWith("false", StringComparison.Ordinal);
    }

    private sealed class Question : Singleton<Question>
    {
        public bool IsInEeaOrUnknown { get; private set; }

        protected override void Created()
        {
            var address = PluginManager.GetLocalParameter("consentRegionUrl");
            if (address.Length > 0) Web.Get(address, Take, largest: XmlLoader.LargestDocument);
        }

        private void Take(WebAnswer answer)
        {
            if (answer.IsGood) IsInEeaOrUnknown = Read(answer.Text);
            else Log.Info("The region is unknown: " + (answer.Error ?? $"Status {answer.Status}"));
            Answered.Raise();
        }
    }
}
