namespace Segno.Game;

/// <summary>A note that an author pins to an object.</summary>
[ForLevels]
[IgnoredMembers("LabelText", "useChildIndexAsLabel")]
public sealed class SceneLabel : Component;
