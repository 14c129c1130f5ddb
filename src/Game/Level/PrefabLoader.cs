namespace Segno.Game;

/// <summary>Loads one piece of content when asked and lets it go again.</summary>
public sealed class PrefabLoader : Component;
