namespace Segno.Game;

/// <summary>The types of rewards, such as those for completing a level, and of prizes in <see cref="LevelBoxWindow"/>.</summary>
public enum ItemName
{
    Unknown = 0,
    Coin = 1,
    Heart = 2,
    Cube = 3,
    InfiniteHeart = 4,
    InfiniteCube = 5,
    Line = 6,
    Level = 7,
    Music = 8,
    Ad = 9,
    GuideLine = 10,
    SPECube = 11,
    SPEInfiCube = 12,
    SPECubeHeart = 13,
    SPEHeart = 14,
    SPEAd = 15,
}
