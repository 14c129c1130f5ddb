namespace Segno.Game;

// Which skins the player owns, permanently or for a limited time.
public sealed partial class LineCustomizationController
{
    /// <summary>Raised when the player gets a skin or borrows it, with a name for reports.</summary>
    internal static Signal<UnlockLineSource, string> Granted = new();

    public float LineUnlockMinutesFromVideo { get; private set; } = 10;

    /// <summary>
    /// The number of minutes for which a watched video lends a premium skin. If it is not above 0, <see cref="LineUnlockMinutesFromVideo"/> applies.
    /// </summary>
    public float PremiumLineUnlockMinutesFromVideo { get; private set; } = -1;
    public float PremiumLineUnlockMinutesFromLuckyBox { get; private set; } = 30;

    public bool IsUnlocked(LineCustomizationNames type) => GetLineParams(type).OrNull() is { } skin && (skin.IsUnlocked || skin.IsUnlockedTemporairly);

    public bool IsPermanentUnlocked(LineCustomizationNames type) => GetLineParams(type).OrNull()?.IsUnlocked == true;

    public bool IsUnlockedTemporairly(LineCustomizationNames type) => GetLineParams(type).OrNull()?.IsUnlockedTemporairly == true;

    public TimeSpan UnlockedTemporairlyTimeLeft(LineCustomizationNames type) => GetLineParams(type).OrNull()?.UnlockedTemporairlyTimeLeft ?? default;

    public bool IsPremiumLine(LineCustomizationNames type) => GetLineParams(type).OrNull()?.IsPremium == true;

    public bool IsLineAvailableViaVideo(LineCustomizationNames type) => linesAvailableViaVideo.Contains(type);

    /// <summary>
    /// Returns whether `source` grants the skin permanently or lends it. The lucky box lends premium skins, unless they belong to an event or
    /// have `isDirectUnlockFromLuckBox` set.
    /// </summary>
    public UnlockLineType UnlockType(LineCustomizationNames type, UnlockLineSource source) =>
        source == UnlockLineSource.LuckyBox && GetLineParams(type).OrNull() is { isDirectUnlockFromLuckBox: false, IsPremium: true, IsSpecial: false }
            ? UnlockLineType.Temporarily
            : UnlockLineType.Permanently;

    /// <summary>Grants a skin, permanently or for a limited time. The line keeps the skin that it wears.</summary>
    public void Unlock(LineCustomizationNames type, UnlockLineSource source)
    {
        if (UnlockType(type, source) == UnlockLineType.Temporarily) UnlockTemporairly(type, source, PremiumLineUnlockMinutesFromLuckyBox);
        else if (GetLineParams(type).OrNull() is { } skin)
        {
            skin.Unlock();
            Granted.Raise(source, GetName(type, false));
        }
    }

    /// <summary>Lends a skin to the player for as many minutes as a watched video does.</summary>
    public void UnlockTemporairly(LineCustomizationNames type, UnlockLineSource source) =>
        UnlockTemporairly(type, source,
            IsPremiumLine(type) && PremiumLineUnlockMinutesFromVideo > 0 ? PremiumLineUnlockMinutesFromVideo : LineUnlockMinutesFromVideo);

    public void UnlockTemporairly(LineCustomizationNames type, UnlockLineSource source, double minutes)
    {
        if (GetLineParams(type).OrNull() is not { } skin) return;
        skin.UnlockTemporairly(minutes);
        Granted.Raise(source, string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{GetName(type, false)} - {minutes}mins"));
    }
}
