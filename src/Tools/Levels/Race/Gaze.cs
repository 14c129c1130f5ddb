namespace Segno.Tools;

/// <summary>Where the eyes of the great snail look: at the line, at the player, or straight ahead from her face.</summary>
internal enum Gaze { Line, Player, Ahead }
