namespace Segno.Tools;

/// <summary>What happened before the player chose the next song: a start of the game, a fall, or a completed run.</summary>
internal enum Way { FromStart, FromFall, FromEnd }
