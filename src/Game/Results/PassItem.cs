namespace Segno.Game;

/// <summary>The strip that shows what completing the level would still pay.</summary>
public sealed class PassItem : Component;
