namespace Segno.Game;

/// <summary>Not used by the game. Swaying trees use <see cref="WindyTreeV2"/>.</summary>
[IgnoredMembers("windXPosition", "rotZ", "rotZPerDeepMultipler", "delayPerX", "TweenEase", "tree", "duration")]
public sealed class WindyTree : Obstacle;
