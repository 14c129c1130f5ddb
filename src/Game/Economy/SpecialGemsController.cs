namespace Segno.Game;

/// <summary>The player's gems of the current season. The game has no seasons yet, so added gems have no effect.</summary>
public sealed class SpecialGemsController : Singleton<SpecialGemsController>
{
    /// <summary>The number of gems for watching a video on the result screen; 0 for as many gems as the player has collected in the run.</summary>
    public int GemsByVideoOnEnd { get; set; }

    /// <summary>The number of gems for watching a video in the menu.</summary>
    public int GemsByVideoOnMenu { get; set; }

    /// <summary>Test values for the season screens: the balance, and its last increase.</summary>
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
