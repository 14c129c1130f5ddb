namespace Segno.Game;

/// <summary>A prize in <see cref="LevelBoxWindow"/>, such as cubes or hearts for the next runs.</summary>
public sealed record PassRewardItem(int id, ItemName itemName, int amount);
