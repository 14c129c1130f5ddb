namespace Segno.Tools;

/// <summary>What one sees in the elephant's eyes.</summary>
internal enum ParkMood { Hopeful, Glad, Shocked, Sad }
