namespace Segno.Game;

/// <summary>Kinds of marks on the course.</summary>
public enum SavePointsType
{
    None = -1,
    Crown = 1,
    SavePointsNotCorwn = 2,
}
