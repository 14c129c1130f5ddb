namespace Segno.Game;

/// <summary>The catalogue of skins: which there are, which are owned, which is worn.</summary>
public sealed class LineCustomizationController : Component
{
    [Authored] public Transform? parentWithSettings;

    /// <summary>The head of a newly worn skin is there.</summary>
    public Signal OnSettingsChanged = new();
    public Signal<LineCustomizationNames> OnLineChanaged = new();

    public static LineCustomizationController? Instance => SceneSingleton<LineCustomizationController>.Instance;

    public IReadOnlyList<LineCustomizationSettings> Settings => throw new NotImplementedException();
    public LineCustomizationSettings? CurrentSettings => throw new NotImplementedException();
    public int CurrentSettingsID => throw new NotImplementedException();
    public bool IsReady => throw new NotImplementedException();
    public IReadOnlyList<LineCustomizationSettings> UnlockedHeads => throw new NotImplementedException();
    public IReadOnlyList<LineCustomizationSettings> LockedHeads => throw new NotImplementedException();
    public float PremiumLineUnlockMinutesFromLuckyBox => 10;

    public LineCustomizationSettings? GetLineParams(LineCustomizationNames type) => throw new NotImplementedException();
    public bool IsUnlocked(LineCustomizationNames type) => throw new NotImplementedException();
    public bool IsPermanentUnlocked(LineCustomizationNames type) => throw new NotImplementedException();
    public void Unlock(LineCustomizationNames type, UnlockLineSource source) { }
    public void UnlockTemporairly(LineCustomizationNames type, UnlockLineSource source) { }
    public void UnlockTemporairly(LineCustomizationNames type, UnlockLineSource source, double minutes) { }
    public void SetType(LineCustomizationNames type) => throw new NotImplementedException();
}
