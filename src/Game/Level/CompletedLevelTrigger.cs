namespace Segno.Game;

/// <summary>Ends a won run.</summary>
public sealed class CompletedLevelTrigger : Trigger;
