namespace Segno.Game;

/// <summary>What the screens for choosing a start point share.</summary>
public sealed class ResurrectionPointsModel : Singleton<ResurrectionPointsModel>
{
    private bool buttonsEnabled = true;

    /// <summary>False while the pillars move: nobody may start or leave.</summary>
    public static bool ButtonsEnabled { get => Instance.buttonsEnabled; set => Instance.buttonsEnabled = value; }
    public static IReadOnlyList<LevelInAppName> ExcludedLevels => [];

    public void Initialize() { }
    public int IsSavePoint(string key) => throw new NotImplementedException();
    public void SaveIsSavePoint(string key) => throw new NotImplementedException();
}
