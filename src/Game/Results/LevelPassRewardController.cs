namespace Segno.Game;

/// <summary>The rewards for completing a level the first time.</summary>
public sealed class LevelPassRewardController : Singleton<LevelPassRewardController>;
