namespace Segno.Tools;

/// <summary>What the eyes of the desert's king show.</summary>
internal enum KingMood { Proud, Sad, Calm, Happy }
