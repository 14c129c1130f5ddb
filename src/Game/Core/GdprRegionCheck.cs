namespace Segno.Game;

/// <summary>Asks once a run whether the player is where Europe's rules on personal data hold.</summary>
public static class GdprRegionCheck
{
    private const string Mark = "is_request_in_eea_or_unknown\":";
    private const float TimeOut = 10;

    /// <summary>Whatever is no clear no counts as yes, but without an answer the rules are not enforced. The first question waits for it.</summary>
    public static bool IsInEeaOrUnknown => Answer.Instance.inEeaOrUnknown ??= Ask();

    private static bool Ask()
    {
        var address = PluginManager.GetLocalParameter("consentRegionUrl");
        if (address.Length == 0) return false;
        var answer = Web.GetNow(address, TimeOut);
        if (answer.IsGood) return Read(answer.Text);
        Log.Info("The region is unknown: " + (answer.Error ?? $"Status {answer.Status}"));
        return false;
    }

    private static bool Read(string text)
    {
        var place = text.IndexOf(Mark, StringComparison.Ordinal);
        return place < 0 || !text.AsSpan(place + Mark.Length).TrimStart().StartsWith("false", StringComparison.Ordinal);
    }

    private sealed class Answer : Singleton<Answer>
    {
        public bool? inEeaOrUnknown;
    }
}
