namespace Segno.Game;

/// <summary>Remembers how far the result of a run has been shown and paid.</summary>
public sealed class EndPanelController : Singleton<EndPanelController>;
