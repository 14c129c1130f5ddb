namespace Segno.Game;

/// <summary>Has no effect. Some level files name it.</summary>
[ForLevels]
[IgnoredMembers("TeleportPointOne", "InstantiateHead")]
public sealed class HeadCopying : Component;
