namespace Segno.Game;

/// <summary>The hearts that pay for revives.</summary>
public sealed class HeartsController : Singleton<HeartsController>;
