namespace Segno.Game;

/// <summary>The kinds of checkpoints.</summary>
public enum SavePointsType
{
    None = -1,
    Crown = 1,
    SavePointsNotCorwn = 2,
}
