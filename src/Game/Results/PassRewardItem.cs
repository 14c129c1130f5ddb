namespace Segno.Game;

/// <summary>A special reward for the next runs, as the level box contains it.</summary>
public sealed record PassRewardItem(int id, ItemName itemName, int amount);
