namespace Segno.Tools;

/// <summary>The situation from which the player went to the next song.</summary>
internal enum Way { FromStart, FromFall, FromEnd }
