namespace Segno.Game;

/// <summary>Settings for a fade of the song during a jump. They have no effect.</summary>
[ForLevels]
[IgnoredMembers("inVolume", "outVolume", "inDuration", "outDuration", "inEase", "outEase", "FadeVolumeOut", "FadeVolumeIn")]
public sealed class JumpGap : Component;
