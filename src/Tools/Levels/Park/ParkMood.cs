namespace Segno.Tools;

/// <summary>What one sees in the elephant's eyes. He squeezes them shut while he hides (`Hidden`), or opens only the right one (`Peeking`).</summary>
internal enum ParkMood { Glad, Curious, Hidden, Peeking, Shocked }
