namespace Segno.Tools;

/// <summary>What lay before the way to a song.</summary>
internal enum Way { FromStart, FromFall, FromEnd }
