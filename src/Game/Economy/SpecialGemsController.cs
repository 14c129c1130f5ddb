namespace Segno.Game;

/// <summary>The purse for the gems of a season. None is open, so it stays empty, whatever is paid in.</summary>
public sealed class SpecialGemsController : Singleton<SpecialGemsController>
{
    /// <summary>Gems for a video on the result.</summary>
    public int GemsByVideoOnEnd { get; set; }

    /// <summary>Gems for a video in the menu.</summary>
    public int GemsByVideoOnMenu { get; set; }

    /// <summary>A developer's entries for the screens of the season: the balance, and what the last run added to it.</summary>
    internal (int Gems, int LastIncrease) Rehearsal { get; set; }

    public int SpecialGems() => Rehearsal.Gems;
    public int SpecialGems(SpecialEventType eventType) => 0;
    public int LastSpecialGemsIncreaseAmount() => Rehearsal.LastIncrease;
    public string GetKeyName(SpecialEventType eventType) => "";
    public string LastSpecialGemsIncreaseDataKey(SpecialEventType eventType) => "";

    public void Inits() { }
    public void Init() { }
    public void PMInit() { }
    public void Increase(int count) { }
    public void Increase(SpecialEventType eventType, int count) { }
    public void Decrease(int count) { }
    public void Decrease(SpecialEventType eventType, int count) { }
    public void SetLastSpecialGemsIncreaseAmount(int count) { }
    public void ResetSpecialGems() { }
}
