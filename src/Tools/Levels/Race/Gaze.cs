namespace Segno.Tools;

/// <summary>Where the eyes of the great snail look: at the line, at the player, or, if she lies on the ground, up from there.</summary>
internal enum Gaze { Line, Player, Up }
