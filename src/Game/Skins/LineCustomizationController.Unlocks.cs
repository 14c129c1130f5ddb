namespace Segno.Game;

// The skins that the player owns, for good or for a while.
public sealed partial class LineCustomizationController
{
    public float LineUnlockMinutesFromVideo { get; private set; } = 10;

    /// <summary>Above 0 it goes before the other for premium skins.</summary>
    public float PremiumLineUnlockMinutesFromVideo { get; private set; } = -1;
    public float PremiumLineUnlockMinutesFromLuckyBox { get; private set; } = 30;

    public bool IsUnlocked(LineCustomizationNames type) => GetLineParams(type).OrNone() is { } skin && (skin.IsUnlocked || skin.IsUnlockedTemporairly);

    public bool IsPermanentUnlocked(LineCustomizationNames type) => GetLineParams(type).OrNone()?.IsUnlocked == true;

    public bool IsUnlockedTemporairly(LineCustomizationNames type) => GetLineParams(type).OrNone()?.IsUnlockedTemporairly == true;

    public TimeSpan UnlockedTemporairlyTimeLeft(LineCustomizationNames type) => GetLineParams(type).OrNone()?.UnlockedTemporairlyTimeLeft ?? default;

    public bool IsPremiumLine(LineCustomizationNames type) => GetLineParams(type).OrNone()?.IsPremium == true;

    public bool IsLineAvailableViaVideo(LineCustomizationNames type) => linesAvailableViaVideo.Contains(type);

    /// <summary>The lucky box only lends its premium skins, unless one says otherwise.</summary>
    public UnlockLineType UnlockType(LineCustomizationNames type, UnlockLineSource source) =>
        source == UnlockLineSource.LuckyBox && GetLineParams(type).OrNone() is { isDirectUnlockFromLuckBox: false, IsPremium: true, IsSpecial: false }
            ? UnlockLineType.Temporarily
            : UnlockLineType.Permanently;

    /// <summary>Grants a skin for good, or for a while; the line goes on wearing what it wears.</summary>
    public void Unlock(LineCustomizationNames type, UnlockLineSource source)
    {
        if (UnlockType(type, source) == UnlockLineType.Temporarily) UnlockTemporairly(type, source, PremiumLineUnlockMinutesFromLuckyBox);
        else if (GetLineParams(type).OrNone() is { } skin)
        {
            skin.Unlock();
            Report(source, GetName(type, false));
        }
    }

    /// <summary>For as long as a video lends it.</summary>
    public void UnlockTemporairly(LineCustomizationNames type, UnlockLineSource source) =>
        UnlockTemporairly(type, source,
            IsPremiumLine(type) && PremiumLineUnlockMinutesFromVideo > 0 ? PremiumLineUnlockMinutesFromVideo : LineUnlockMinutesFromVideo);

    public void UnlockTemporairly(LineCustomizationNames type, UnlockLineSource source, double minutes)
    {
        if (GetLineParams(type).OrNone() is not { } skin) return;
        skin.UnlockTemporairly(minutes);
        Report(source, string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{GetName(type, false)} - {minutes}mins"));
    }

    private void Report(UnlockLineSource source, string name) => EventsSender.LineSkinUnlockReport(source, UnlockedHeads.Count, name);
}
